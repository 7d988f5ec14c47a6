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
import { lookUp } from '@/utils/ValueHelpers';

// Longer or deeper markup than this crashes the screen, or the app.
const DEEPEST = 50;
const MOST_ELEMENTS = 2000;
const LONGEST_STYLE = 500;

/** A list counts for so many levels: each one in another doubles the work of the layout engine. */
const LEVELS_OF_LIST = 8;
const levelsOf = ({ name }: Element) => (name === 'ul' || name === 'ol' ? LEVELS_OF_LIST : 1);

type Nodes = NodeWithChildren['children'];

/** Long blanks and styles take the renderer very long (the square of their length), endless words a browser. */
const inPieces = (text: string) => text.replace(/[ \t]{50,}/g, ' ').replace(/\S{500}/g, '$& ');

/** The renderer allows or blocks styles by their long names only. */
const inFull = (style: string) =>
  style.replace(/(text-decoration|background)\s*:/gi, (_, name: string) =>
    /^b/i.test(name) ? 'background-color:' : 'text-decoration-line:',
  );

/** React Native turns the sides round in an Arabic app, but sellers mean the side that they name. */
const onItsSide = (style: string) =>
  isRTL
    ? style.replace(/text-align\s*:\s*(left|right)/gi, (_, side: string) =>
        /^l/i.test(side) ? 'text-align:right' : 'text-align:left',
      )
    : style;

/** Within a line, phones show even the words whose style hides them. */
const isSeen = (node: Nodes[number]) => !(isDomElement(node) && /display\s*:\s*none/i.test(node.attribs.style ?? ''));

const DRAWN_AS = { caption: 'div', center: 'div', fieldset: 'div', label: 'span', legend: 'div' };

/** The renderer leaves out elements that it does not know, with their words: those of old editors, or a "<new>". */
const knownName = ({ name }: Element) =>
  lookUp(DRAWN_AS, name) ??
  (name === 'contact-detail' || Object.hasOwn(defaultHTMLElementModels, name) ? name : 'span');

const isHiddenNumber = (node: Element) => node.name === 'contact-detail' && node.children.every(isDomText);

/** Keeps others' markup within what a screen can draw: the rest of it shows as plain text. */
export function tame(document: Document) {
  let room = MOST_ELEMENTS;

  function tamePart(part: NodeWithChildren, depth: number) {
    part.children = part.children.filter(isSeen);
    for (const [index, node] of part.children.entries()) {
      if (isDomText(node)) node.data = inPieces(node.data);
      if (!isDomElement(node)) continue;
      node.name = knownName(node);
      const { style } = node.attribs;
      if (style) node.attribs.style = style.length > LONGEST_STYLE ? '' : onItsSide(inFull(style));

      if (depth > DEEPEST || room === 0) {
        part.children = [...part.children.slice(0, index), ...plain(part.children.slice(index))];
        return;
      }
      room -= 1;
      tamePart(node, depth + levelsOf(node));
    }
  }

  /** The plain text with its hidden numbers. A loop, since deep markup would overflow the stack. */
  function plain(nodes: Nodes) {
    const parts: Nodes = [];
    const waiting = nodes.toReversed();
    for (let node = waiting.pop(); node; node = waiting.pop()) {
      const last = parts.at(-1);
      if (isDomText(node)) {
        if (isDomText(last)) last.data += ` ${inPieces(node.data)}`;
        else parts.push(new Text(inPieces(node.data)));
      } else if (isDomElement(node)) {
        if (room > 0 && isHiddenNumber(node)) {
          room -= 1;
          parts.push(node);
        } else for (const child of node.children.toReversed()) waiting.push(child);
      }
    }
    return parts;
  }

  tamePart(document, 1);
}
