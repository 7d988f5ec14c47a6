// Lists measure themselves as they look in a browser: one that is drawn while its screen turns in would stay narrow.
import * as original from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

/** Where the cards lie within their list, as a phone tells it, whatever its screen does meanwhile. */
function measureFirstChildLayout(cards, list) {
  const layout = { x: 0, y: 0, width: cards.offsetWidth, height: cards.offsetHeight };
  for (let view = cards; view && view !== list; view = view.offsetParent) {
    layout.x += view.offsetLeft;
    layout.y += view.offsetTop;
  }
  return layout;
}

module.exports = { ...original, measureFirstChildLayout };
