import { lazy } from 'react';

/** Browsers fetch the parser with the first markup. */
export const HtmlText = lazy(() => import('./HtmlView'));
