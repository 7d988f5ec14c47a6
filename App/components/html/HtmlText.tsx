import { lazy } from 'react';

/**
 * Renders short HTML. The HTML parser is initialized on first use, so this component needs a `Suspense` around it.
 * `require` loads it without a further download, unlike `import()` in browsers.
 */
export const HtmlText = lazy(async (): Promise<typeof import('./HtmlView')> => require('./HtmlView'));
