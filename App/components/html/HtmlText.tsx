import { lazy } from 'react';

/** Renders short HTML. The HTML parser is loaded on first use, so this component needs a `Suspense` around it. */
export const HtmlText = lazy(async (): Promise<typeof import('./HtmlView')> => require('./HtmlView'));
