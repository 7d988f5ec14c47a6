import { isIPhone } from './bundle';
import { getViewText, isTextView } from './layout';
import type { ViewNode } from './surface';

/** A place where the screen reader stops, and what it says there. */
export type Stop = { view: ViewNode; name: string };

/** Native views that screen readers find without the prop `accessible`. */
const NATIVE_CONTROLS = ['AndroidSwitch', 'AndroidTextInput', 'RNCPicker'];
/** Icons, which are characters of an icon font, and marks of the writing direction. */
const SILENT_CHARACTERS = /[\uE000-\uF8FF\u200E\u200F]/g;

function isHidden({ props, place }: ViewNode) {
  const { display, opacity, activityState, ...rest } = { ...props, ...place.set };
  if (display === 'none' || opacity === 0 || activityState === 0) return true;
  return isIPhone ? !!rest.accessibilityElementsHidden : rest.importantForAccessibility === 'no-hide-descendants';
}

const isElement = ({ kind, props }: ViewNode) => NATIVE_CONTROLS.includes(kind) || props.accessible === true;

/**
 * TalkBack ignores the label of a field that shows a text or a placeholder, except for passwords. It also reads the
 * hint, unless that equals the label.
 */
function getFieldName({ props, place }: ViewNode) {
  const { accessibilityLabel: label, accessibilityHint: hint, ...field } = { ...props, ...place.set };
  const isLabelRead = isIPhone || field.secureTextEntry || !(field.text || field.placeholder);
  const isHintRead = !isIPhone && hint !== label;
  return String((isLabelRead && label) || (isHintRead && hint) || field.placeholder || '');
}

function getOwnText(view: ViewNode) {
  if (view.kind === 'AndroidTextInput') return getFieldName(view);
  return view.props.accessibilityLabel || (isTextView(view) ? getViewText(view) : '');
}

/** A view without a label is called by the texts in it. On Android, those that are elements themselves don't count. */
export function getName(view: ViewNode): string {
  const ownText = getOwnText(view);
  const name = ownText.replace(SILENT_CHARACTERS, '').trim();
  if (name || isTextView(view)) return name;
  const parts = view.children.filter((child) => !isHidden(child) && (isIPhone || !isElement(child)));
  return parts.map(getName).filter(Boolean).join(', ');
}

/** Whether the view is read although it isn't an element: on Android, this applies to all texts and labels. */
const isPlainText = (view: ViewNode) => !isIPhone && (isTextView(view) || !!view.props.accessibilityLabel);

/**
 * Finds what TalkBack or VoiceOver would read in this view, in order. On a phone, React Native's native code decides
 * this: `ReactAccessibilityDelegate.kt` and `RCTViewComponentView.mm`.
 */
export function* getStops(view: ViewNode, isInElement = false): Generator<Stop> {
  if (isHidden(view)) return;
  const innerStops = [...getInnerStops(view, isInElement || isElement(view))];
  if (isElement(view) || (isPlainText(view) && !isInElement)) {
    const name = getName(view);
    // TalkBack skips an element that only contains other elements, and empty texts.
    if (name || (isElement(view) && !innerStops.length)) yield { view, name };
  }
  yield* innerStops;
}

function* getInnerStops(view: ViewNode, isInElement: boolean) {
  // VoiceOver finds nothing inside of an element, and nothing beside a modal view.
  if (isTextView(view) || (isIPhone && isElement(view))) return;
  const modal = isIPhone && view.children.findLast((child) => child.props.accessibilityViewIsModal && !isHidden(child));
  for (const child of modal ? [modal] : view.children)
    if (child.kind !== 'RCTModalHostView') yield* getStops(child, isInElement);
}

/**
 * Returns what is read when the app moves the focus to a view, the last one in `line`, which starts with the root view.
 * TalkBack keeps its focus if it doesn't stop at that view. VoiceOver goes to the first element in the view.
 */
export function getNameInFocus(line: readonly ViewNode[]): string | undefined {
  const target = line.at(-1);
  const root = line.findLast(({ kind }) => kind === 'RCTModalHostView') ?? line[0];
  if (!target || !root) return undefined;
  const stops = [...getStops(root)];
  const inTarget = isIPhone ? new Set([...getStops(target)].map(({ view }) => view.tag)) : new Set([target.tag]);
  return stops.find(({ view }) => inTarget.has(view.tag))?.name;
}

/** Finds buttons, fields and other elements that a screen reader has no name for. */
export const getNameless = (stops: Stop[]) =>
  stops
    .filter(({ view, name }) => !name && view.kind !== 'RCTText')
    .map(({ view: { kind, place } }) => {
      const { x, y, width, height } = place.onScreen;
      return `${kind} at ${Math.round(x)}, ${Math.round(y)} (${Math.round(width)} × ${Math.round(height)})`;
    });
