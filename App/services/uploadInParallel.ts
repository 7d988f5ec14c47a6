import { all, type SagaGenerator } from 'typed-redux-saga';

/**
 * Phones send only four or five requests to a server at a time. Any further upload would wait for its turn, and time out
 * after a minute.
 */
const PARALLEL_UPLOADS = 4;

/** Uploads the files, a few at a time. Returns the results in the order of the files. */
export function* uploadInParallel<File, Result>(
  files: readonly File[],
  upload: (file: File) => SagaGenerator<Result>,
): SagaGenerator<Result[]> {
  const results: Result[] = [];
  // All loops take their next file from here.
  const waiting = files.entries();
  const uploadOneByOne = function* () {
    for (const [index, file] of waiting) results[index] = yield* upload(file);
  };
  yield* all(Array.from({ length: PARALLEL_UPLOADS }, () => uploadOneByOne()));
  return results;
}
