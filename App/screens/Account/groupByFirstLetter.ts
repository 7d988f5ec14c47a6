export interface NamedEntry {
  key: string;
  /** The English name, by which the list is sorted even if it shows Arabic names. */
  value: string;
}

interface LetterHeading {
  letter: string;
}

const getFirstLetter = ({ value }: NamedEntry) => /^[a-z]/i.exec(value)?.[0].toUpperCase() ?? '#';

function compare(a: NamedEntry, b: NamedEntry) {
  const [first, second] = [a, b].map((entry) => `${getFirstLetter(entry) === '#' ? 1 : 0}${entry.value.toUpperCase()}`);
  return first! < second! ? -1 : first! > second! ? 1 : 0;
}

/** Sorts entries by name and inserts a heading for each first letter. Names that don't start with A-Z come last. */
export function groupByFirstLetter<Row extends NamedEntry>(entries: readonly Row[]): (Row | LetterHeading)[] {
  let previousLetter = '';
  return [...entries].sort(compare).flatMap((entry) => {
    const letter = getFirstLetter(entry);
    if (letter === previousLetter) return [entry];
    previousLetter = letter;
    return [{ letter }, entry];
  });
}
