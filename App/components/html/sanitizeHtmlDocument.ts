import {
  type Document,
  defaultHTMLElementModels,
  type Element,
  isDomElement,
  isDomText,
  type NodeWithChildren,
  Text,
} from '@native-html/render';
import { isRTL } from '@/platform/flags';
import { lookUpByKey } from '@/utils/ValueHelpers';

// Limits for untrusted HTML. Rendering a document that exceeds them could crash the app.
const MAX_DEPTH = 50;
const MAX_ELEMENTS = 2000;
const MAX_STYLE_LENGTH = 500;

const LIST_DEPTH = 8;
/**
 * Returns how many levels an element counts towards `MAX_DEPTH`. A list counts as several levels, because each nested
 * list doubles the layout time.
 */
const getDepth = ({ name }: Element) => (name === 'ul' || name === 'ol' ? LIST_DEPTH : 1);

type Nodes = NodeWithChildren['children'];

/**
 * Shortens long whitespace, for which the renderer takes quadratic time, and splits very long words, which slow down
 * browsers.
 */
const breakUpLongText = (text: string) => text.replace(/[ \t]{50,}/g, ' ').replace(/\S{500}/g, '$& ');

/** Replaces the shorthand properties `text-decoration` and `background`, because the renderer would ignore them. */
function expandShorthands(style: string) {
  return style
    .replace(/background\s*:/gi, 'background-color:')
    .replace(/text-decoration\s*:/gi, 'text-decoration-line:');
}

/**
 * In the Arabic app, React Native swaps left and right. This function swaps them beforehand, so that the text is
 * aligned as the seller wrote it.
 */
function fixTextAlign(style: string) {
  if (!isRTL) return style;
  return style.replace(/text-align\s*:\s*(left|right)/gi, (_, side: string) =>
    side.toLowerCase() === 'left' ? 'text-align:right' : 'text-align:left',
  );
}

/**
 * Elements with `display: none` have to be removed, because the renderer ignores this style for inline elements on
 * phones.
 */
function isVisible(node: Nodes[number]) {
  return !(isDomElement(node) && /display\s*:\s*none/i.test(node.attribs.style ?? ''));
}

const TAG_REPLACEMENTS = { caption: 'div', center: 'div', fieldset: 'div', label: 'span', legend: 'div' };

/**
 * Replaces unknown tags with `span`, because the renderer would drop them together with their text. An unknown tag can
 * be outdated HTML, or a text such as "<new>" that a seller typed.
 */
function getKnownTagName({ name }: Element) {
  const isKnown = name === 'contact-detail' || Object.hasOwn(defaultHTMLElementModels, name);
  return lookUpByKey(TAG_REPLACEMENTS, name) ?? (isKnown ? name : 'span');
}

const isHiddenNumber = (node: Element) => node.name === 'contact-detail' && node.children.every(isDomText);

/** Removes or simplifies HTML that could crash the app. Elements that exceed the limits are replaced by their text. */
export function sanitizeHtmlDocument(document: Document) {
  let remainingElements = MAX_ELEMENTS;

  function sanitizeChildren(parent: NodeWithChildren, depth: number) {
    parent.children = parent.children.filter(isVisible);
    for (const [index, node] of parent.children.entries()) {
      if (isDomText(node)) node.data = breakUpLongText(node.data);
      if (!isDomElement(node)) continue;
      node.name = getKnownTagName(node);
      const { style } = node.attribs;
      if (style) node.attribs.style = style.length > MAX_STYLE_LENGTH ? '' : fixTextAlign(expandShorthands(style));

      const exceedsLimits = depth > MAX_DEPTH || remainingElements === 0;
      if (exceedsLimits) {
        parent.children = [...parent.children.slice(0, index), ...toPlainText(parent.children.slice(index))];
        return;
      }
      remainingElements -= 1;
      sanitizeChildren(node, depth + getDepth(node));
    }
  }

  /** Keeps only the text and the hidden phone numbers. Uses a loop, because recursion could overflow the stack. */
  function toPlainText(nodes: Nodes) {
    const result: Nodes = [];
    const stack = nodes.toReversed();
    for (let node = stack.pop(); node; node = stack.pop()) {
      const last = result.at(-1);
      if (isDomText(node)) {
        if (isDomText(last)) last.data += ` ${breakUpLongText(node.data)}`;
        else result.push(new Text(breakUpLongText(node.data)));
      } else if (isDomElement(node)) {
        if (remainingElements > 0 && isHiddenNumber(node)) {
          remainingElements -= 1;
          result.push(node);
        } else for (const child of node.children.toReversed()) stack.push(child);
      }
    }
    return result;
  }

  sanitizeChildren(document, 1);
}
