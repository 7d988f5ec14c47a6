import { useState } from 'react';
import { crashReports } from '@/platform/crashReports';
import type { ImageViewer } from './ImageViewer';

/** Shows pictures on the whole screen, from the tapped one on. The viewer's code is read at the first tap. */
export function useImageViewer(images: readonly { url: string }[]) {
  const [open, setOpen] = useState<{ Viewer: typeof ImageViewer; first: number }>();
  const loadImageViewer = (index: number) => {
    import('./ImageViewer').then(
      (read) => setOpen({ Viewer: read.ImageViewer, first: index + 1 }),
      crashReports.record,
    );
  };
  const viewer = open && <open.Viewer images={images} first={open.first} onClosed={() => setOpen(undefined)} />;
  return { viewer, loadImageViewer };
}
