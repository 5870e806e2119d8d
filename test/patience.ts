/** How many milliseconds a test waits for what it should see. `TEST_PATIENCE=5 npm test -- src/features/wallet` waits five seconds. */
export const patience = Number(process.env.TEST_PATIENCE ?? 60) * 1000
