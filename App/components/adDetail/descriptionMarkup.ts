/**
 * A comment, a tag with its attributes or an entity: what stands in those is no text of the ad. An unclosed one goes
 * on to the end of the text, so that nothing is read twice.
 */
const MARKUP = String.raw`<!--[\s\S]*?(?:-->|$)|<\/?[a-z!](?:[^>=]+|=\s*(?:"[^"]*"?|'[^']*'?)?)*>?|&#?\w+;`;

/** Three groups of digits, apart by a blank or a hyphen at most: 7 to 15 of them. */
const PHONE = String.raw`(?:\+|00)?\d{1,3}(?:[^\S\r\n]|-)?\d{3,5}(?:[^\S\r\n]|-)?\d{3,7}`;

/** Tags that begin a line by themselves. */
const BLOCK = String.raw`<\/?(?:p|div|[uo]l|li|table|t(?:head|body|foot|r|h|d)|h[1-6]|br|hr|blockquote)\b`;

const PARTS = new RegExp(`${MARKUP}|(${PHONE})|(\\s+)(?=(${BLOCK})?)`, 'gi');

/**
 * An ad's text as markup to draw: each phone number stands in an element of its own, which shows it when it is asked for,
 * and lines break where the seller has broken them. Before a paragraph, and in texts that come as pages, line feeds mean
 * nothing.
 */
export const descriptionMarkup = (html: string, breaksLines = true) =>
  html.replace(PARTS, (part, phone?: string, blanks?: string, block?: string) => {
    if (phone) return `<contact-detail contact='${phone}'>${phone}</contact-detail>`;
    if (!blanks?.includes('\n')) return part;
    if (block) return ' ';
    return breaksLines ? blanks.replaceAll('\n', '<br>') : blanks;
  });
