/** On a phone there is nothing to put on the bench; `testBench.web.ts` has the browser's. */
export {};
