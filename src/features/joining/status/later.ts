/** The role choice is the first screen of all: whatever isn't needed to draw it is loaded afterwards. */
export const roleChoice = () => import('./role-choice')
