import { lazy } from 'react';

/** Short HTML, under a `Suspense`. Its parser is set up when the first markup shows. */
export const HtmlText = lazy(async (): Promise<typeof import('./HtmlView')> => require('./HtmlView'));
