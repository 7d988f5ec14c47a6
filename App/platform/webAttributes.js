// Replaces `createDOMProps` of react-native-web, and corrects attributes that browsers treat differently from phones.
import createOriginalProps from 'react-native-web/dist/modules/createDOMProps';

const clickOnEnter = ({ key, currentTarget }) => {
  if (key === 'Enter') currentTarget.click();
};

export default function createDOMProps(element, props, options) {
  const attributes = createOriginalProps(element, props, options);
  // Elements hidden from screen readers, such as a covered screen, can't be focused or clicked without a `tabIndex`.
  if (attributes['aria-hidden'] === true && attributes.tabIndex === undefined) attributes.inert = true;
  // ARIA has no selected state for buttons, only a current one.
  if (attributes.role === 'button' && 'aria-selected' in attributes) {
    attributes['aria-current'] = attributes['aria-selected'];
    delete attributes['aria-selected'];
  }
  // Browsers only handle the Enter key on links that have an `href`.
  if (attributes.role === 'link' && !attributes.href) attributes.onKeyUp = clickOnEnter;
  return attributes;
}
