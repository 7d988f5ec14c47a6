// Replaces FlashList's module for measuring in browsers. The original measures a list during a screen transition in its
// scaled-down size, and the list would stay too narrow.
import * as original from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

/** Returns the position and size of the cards in their list, ignoring any transition of the screen. */
function measureFirstChildLayout(cards, list) {
  const layout = { x: 0, y: 0, width: cards.offsetWidth, height: cards.offsetHeight };
  for (let view = cards; view && view !== list; view = view.offsetParent) {
    layout.x += view.offsetLeft;
    layout.y += view.offsetTop;
  }
  return layout;
}

module.exports = { ...original, measureFirstChildLayout };
