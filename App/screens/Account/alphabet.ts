export interface Entry {
  key: string;
  /** By this name, in English, the list is ordered, whatever the rows show. */
  value: string;
}

/** What stands between the rows. */
interface Letter {
  letter: string;
}

const letterOf = ({ value }: Entry) => /^[a-z]/i.exec(value)?.[0].toUpperCase() ?? '#';

function compare(one: Entry, other: Entry) {
  const [first, second] = [one, other].map((entry) => `${letterOf(entry) === '#' ? 1 : 0}${entry.value.toUpperCase()}`);
  return first! < second! ? -1 : first! > second! ? 1 : 0;
}

/** The entries in the order of the alphabet, each letter before its own; what begins with another sign comes last. */
export function alphabetical<Row extends Entry>(entries: readonly Row[]): (Row | Letter)[] {
  let last = '';
  return [...entries].sort(compare).flatMap((entry) => {
    const letter = letterOf(entry);
    if (letter === last) return [entry];
    last = letter;
    return [{ letter }, entry];
  });
}
