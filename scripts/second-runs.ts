import type { Reporter, TestCase } from 'vitest/node'

/** Names the tests that passed only when they were run once more, and what went wrong at first. */
export default class SecondRuns implements Reporter {
  private readonly tests: TestCase[] = []

  onTestCaseResult(test: TestCase): void {
    if (test.diagnostic()?.flaky) this.tests.push(test)
  }

  onTestRunEnd(): void {
    for (const test of this.tests)
      console.log(
        `Passed only when run once more: ${test.module.relativeModuleId} > ${test.fullName}\n  ${test.result().errors?.[0]?.message}`,
      )
  }
}
