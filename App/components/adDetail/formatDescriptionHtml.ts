/**
 * Matches HTML comments, tags and entities, so that digits in them aren't mistaken for phone numbers. An unclosed
 * comment or tag matches up to the end of the text, so that the search takes linear time.
 */
const HTML_MARKUP = String.raw`<!--[\s\S]*?(?:-->|$)|<\/?[a-z!](?:[^>=]+|=\s*(?:"[^"]*"?|'[^']*'?)?)*>?|&#?\w+;`;

/** Matches phone numbers: 7 to 15 digits in three groups, which a space or a hyphen may separate. */
const PHONE_NUMBER = String.raw`(?:\+|00)?\d{1,3}(?:[^\S\r\n]|-)?\d{3,5}(?:[^\S\r\n]|-)?\d{3,7}`;

/** Matches block-level tags. They start a new line themselves, so a line feed before them needs no `<br>`. */
const BLOCK_TAG = String.raw`<\/?(?:p|div|[uo]l|li|table|t(?:head|body|foot|r|h|d)|h[1-6]|br|hr|blockquote)\b`;

const TOKENS = new RegExp(`${HTML_MARKUP}|(${PHONE_NUMBER})|(\\s+)(?=(${BLOCK_TAG})?)`, 'gi');

/**
 * Prepares the description of an ad for `HtmlText`. Wraps phone numbers in `<contact-detail>`, which hides them until
 * tapped. Turns line feeds into `<br>` unless a block-level tag follows or `breaksLines` is false.
 */
export function formatDescriptionHtml(html: string, breaksLines = true) {
  return html.replace(TOKENS, (token, phone?: string, whitespace?: string, blockTag?: string) => {
    if (phone) return `<contact-detail contact='${phone}'>${phone}</contact-detail>`;
    if (!whitespace?.includes('\n')) return token;
    // The token is only the whitespace before the block-level tag. The tag itself stays in the text.
    if (blockTag) return ' ';
    return breaksLines ? whitespace.replaceAll('\n', '<br>') : whitespace;
  });
}
