/** What a member has made of a text: which lines are left, and what is written in front of each and at the end. */
function findEdit<Line>(opened: readonly Line[], edited: readonly Line[]) {
  // How many lines are left, at most, from each pair of positions on.
  const most = Array.from({ length: opened.length + 1 }, () => new Uint32Array(edited.length + 1));
  for (let line = opened.length - 1; line >= 0; line--) {
    const [here, below] = [most[line]!, most[line + 1]!];
    for (let place = edited.length - 1; place >= 0; place--) {
      const isSame = opened[line] === edited[place];
      here[place] = isSame ? below[place + 1]! + 1 : Math.max(below[place]!, here[place + 1]!);
    }
  }

  let place = 0;
  const isLeft: boolean[] = [];
  const written = opened.map((text, line) => {
    const start = place;
    while (
      place < edited.length &&
      text !== edited[place] &&
      most[line]![place + 1]! >= most[line + 1]![place]!
    ) {
      place++;
    }
    const before = edited.slice(start, place);
    isLeft[line] = place < edited.length && text === edited[place];
    if (isLeft[line]) place++;
    return before;
  });
  return { isLeft, written: [...written, edited.slice(place)] };
}

function contains<Line>(lines: readonly Line[], others: readonly Line[]): boolean {
  let count = 0;
  for (const line of lines) if (line === others[count]) count++;
  return count === others.length;
}

/** What both have written in one place. An edit that was merged before counts once. */
function unite<Line>(first: readonly Line[], second: readonly Line[]): readonly Line[] {
  if (contains(second, first)) return second;
  return contains(first, second) ? first : [...first, ...second];
}

/**
 * Applies what two members have changed in the same text. Of a line that both have changed, each version is kept. For lists
 * whose entries have an identity of their own, see `mergeLists`.
 */
export function mergeLines<Line>(
  opened: readonly Line[],
  mine: readonly Line[],
  stored: readonly Line[],
): Line[] {
  // Comparing takes the square of the lines, of which mostly few differ.
  const shortest = Math.min(opened.length, mine.length, stored.length);
  const isSame = (index: number) =>
    opened.at(index) === mine.at(index) && opened.at(index) === stored.at(index);
  let start = 0;
  while (start < shortest && isSame(start)) start++;
  let end = 0;
  while (end < shortest - start && isSame(-end - 1)) end++;
  const middle = (lines: readonly Line[]) => lines.slice(start, lines.length - end);

  const [own, theirs] = [findEdit(middle(opened), middle(mine)), findEdit(middle(opened), middle(stored))];
  const merged = own.written.flatMap((lines, index) => {
    const [isLeft, isLeftByOthers] = [own.isLeft[index], theirs.isLeft[index]];
    const others = theirs.written[index]!;
    // What replaces a line comes after what others have written in front of that line.
    const written = !isLeft && isLeftByOthers ? unite(others, lines) : unite(lines, others);
    return isLeft && isLeftByOthers ? [...written, opened[start + index]!] : written;
  });
  return [...opened.slice(0, start), ...merged, ...opened.slice(opened.length - end)];
}
