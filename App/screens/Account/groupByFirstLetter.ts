export interface NamedEntry {
  key: string;
  /** The English name, by which the list is sorted even if it shows Arabic names. */
  value: string;
}

interface LetterHeading {
  letter: string;
}

const getFirstLetter = ({ value }: NamedEntry) => /^[a-z]/i.exec(value)?.[0].toUpperCase() ?? '#';

/** The digit at the start puts names that don't start with A-Z at the end. */
const getSortKey = (entry: NamedEntry) => `${getFirstLetter(entry) === '#' ? 1 : 0}${entry.value.toUpperCase()}`;

function compareEntries(a: NamedEntry, b: NamedEntry) {
  const [firstKey, secondKey] = [getSortKey(a), getSortKey(b)];
  if (firstKey === secondKey) return 0;
  return firstKey < secondKey ? -1 : 1;
}

/** Sorts entries by name and inserts a heading for each first letter. Names that don't start with A-Z come last. */
export function groupByFirstLetter<Row extends NamedEntry>(entries: readonly Row[]): (Row | LetterHeading)[] {
  let previousLetter = '';
  return [...entries].sort(compareEntries).flatMap((entry) => {
    const letter = getFirstLetter(entry);
    if (letter === previousLetter) return [entry];
    previousLetter = letter;
    return [{ letter }, entry];
  });
}
