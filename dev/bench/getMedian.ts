/** Returns the middle one of an odd number of values. Unlike the average, it ignores outliers. */
export const getMedian = (values: readonly number[]) => [...values].sort((a, b) => a - b)[(values.length - 1) / 2]!;
