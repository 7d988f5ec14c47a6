/** A tag with its attributes, a comment or an entity: what stands in those is no text of the ad. */
const MARKUP = String.raw`<!--[\s\S]*?-->|<\/?[a-z!](?:"[^"]*"|'[^']*'|[^'">])*>|&#?\w+;`;

/** Three groups of digits, apart by a blank or a hyphen at most: 7 to 15 of them. */
const PHONE = String.raw`(?:\+|00)?\d{1,3}(?:[^\S\r\n]|-)?\d{3,5}(?:[^\S\r\n]|-)?\d{3,7}`;

const PARTS = new RegExp(`${MARKUP}|(${PHONE})|(\\s*\\n\\s*(?=<))|(\\n)`, 'gi');

/**
 * An ad's text as markup to draw: each phone number stands in an element of its own, which shows it when it is asked for,
 * and lines break where the seller has broken them. Between tags, and in texts that come as pages, line feeds mean nothing.
 */
export const descriptionMarkup = (html: string, breaksLines = true) =>
  html.replace(PARTS, (part, phone?: string, beforeTag?: string, line?: string) => {
    if (phone) return `<contact-detail contact='${phone}'>${phone}</contact-detail>`;
    if (beforeTag) return ' ';
    return line && breaksLines ? '<br>' : part;
  });
