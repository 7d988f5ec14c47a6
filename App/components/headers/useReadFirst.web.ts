/** In a browser `pageFocus` does this. */
export function useReadFirst() {}
