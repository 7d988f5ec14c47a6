import { useState } from 'react';
import { crashReports } from '@/platform/crashReports';
import type { ImageZoomViewer, ViewedPicture } from './ImageZoomViewer';

/** Shows pictures on the whole screen, from the tapped one on. The viewer's code is read at the first tap. */
export function useImageViewer(pictures: readonly ViewedPicture[]) {
  const [open, setOpen] = useState<{ Viewer: typeof ImageZoomViewer; selectedIndex: number }>();
  const loadImageViewer = (selectedIndex: number) => {
    import('./ImageZoomViewer').then(
      (read) => setOpen({ Viewer: read.ImageZoomViewer, selectedIndex }),
      crashReports.record,
    );
  };
  const viewer = open && (
    <open.Viewer pictures={pictures} selectedIndex={open.selectedIndex} onClose={() => setOpen(undefined)} />
  );
  return { viewer, loadImageViewer };
}
