import { useState } from 'react';
import { crashReports } from '@/platform/crashReports';
import type { ImageZoomViewer, ViewerPicture } from './ImageZoomViewer';

/** Full-screen picture viewer that opens at the tapped picture. Its code is loaded on the first tap. */
export function useImageViewer(pictures: readonly ViewerPicture[]) {
  const [openViewer, setOpenViewer] = useState<{ Viewer: typeof ImageZoomViewer; selectedIndex: number }>();
  const loadImageViewer = (selectedIndex: number) => {
    import('./ImageZoomViewer').then(
      (module) => setOpenViewer({ Viewer: module.ImageZoomViewer, selectedIndex }),
      crashReports.record,
    );
  };
  const viewer = openViewer && (
    <openViewer.Viewer
      pictures={pictures}
      selectedIndex={openViewer.selectedIndex}
      onClose={() => setOpenViewer(undefined)}
    />
  );
  return { viewer, loadImageViewer };
}
