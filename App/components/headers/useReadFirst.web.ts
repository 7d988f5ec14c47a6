/** In a browser `pageFocus` sees to it. */
export function useReadFirst() {}
