// Wraps react-native-web's attribute step, so that browsers and their screen readers get what phones get.
import original from 'react-native-web/dist/modules/createDOMProps';

const pressByEnter = ({ key, currentTarget }) => {
  if (key === 'Enter') currentTarget.click();
};

export default function createDOMProps(element, props, options) {
  const attributes = original(element, props, options);
  // What screen readers pass by, such as a covered page, no key or tap reaches. A `tabIndex` of its own says otherwise.
  if (attributes['aria-hidden'] === true && attributes.tabIndex === undefined) attributes.inert = true;
  // A browser knows no selected button, only a current one.
  if (attributes.role === 'button' && 'aria-selected' in attributes) {
    attributes['aria-current'] = attributes['aria-selected'];
    delete attributes['aria-selected'];
  }
  // Browsers press a link with the Enter key only where it has an address.
  if (attributes.role === 'link' && !attributes.href) attributes.onKeyUp = pressByEnter;
  return attributes;
}
