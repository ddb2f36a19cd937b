/*
 * Shows a list of people while an "@" and part of a name stand before the cursor, and puts a
 * mention in their place. Each change of the document looks for the query again and rebuilds the
 * list. A click on an option, or Enter for the first one, looks for it once more and replaces what
 * is there then.
 */
import { closeHistory } from 'prosemirror-history';
import { Plugin } from 'prosemirror-state';
import type { EditorView } from 'prosemirror-view';
import { findMention } from './findMention.ts';
import { schema } from './schema.ts';

export interface Person {
  id: string;
  title: string;
  application: object;
}

const MOST_SHOWN = 20;

/** What is typed between an "@" and the cursor. */
function findQuery({ state: { selection } }: EditorView) {
  const { $from, empty, from } = selection;
  // A mention or line break counts as one blank, the size it has in the document. So lengths in
  // this text match positions, and an "@" right behind a mention can begin another.
  const before = $from.parent.textBetween(0, $from.parentOffset, undefined, ' ');
  const words = empty ? findMention(before) : undefined;
  return words === undefined
    ? undefined
    : { start: from - words.length - 1, end: from, words: words.toLowerCase() };
}

/** Offers the people to mention after an "@". */
export function offerPeople(list: HTMLElement, people: readonly Person[]): Plugin {
  const hide = () => (list.hidden = true);

  function mention(view: EditorView, { id, title, application }: Person) {
    const query = findQuery(view);
    if (!query) return;
    const attrs = { id, title, application, prefix: '@' };
    const node = schema.node('mention', { id, title, source: { node: { type: 'mention', attrs } } });
    // `closeHistory` makes this a step of its own: undo brings back the typed query.
    const { tr } = view.state;
    view.dispatch(closeHistory(tr.replaceWith(query.start, query.end, [node, schema.text(' ')])));
  }

  function offer(view: EditorView) {
    const query = findQuery(view);
    // After a bare "@" the words are empty, which every title includes, so the first 20 people
    // show.
    const isFound = ({ title }: Person) => query !== undefined && title.toLowerCase().includes(query.words);
    const options = people
      .filter(isFound)
      .slice(0, MOST_SHOWN)
      .map((person) => {
        const option = Object.assign(document.createElement('button'), {
          type: 'button',
          textContent: person.title,
        });
        option.role = 'option';
        // The editor keeps the focus and its cursor.
        option.addEventListener('pointerdown', (event) => event.preventDefault());
        option.addEventListener('click', () => mention(view, person));
        return option;
      });
    list.replaceChildren(...options);
    list.hidden = options.length === 0;
    if (query && !list.hidden) list.style.top = `${view.coordsAtPos(query.start).bottom + scrollY + 4}px`;
  }

  return new Plugin({
    view: () => ({
      update(view, before) {
        if (!before.doc.eq(view.state.doc)) offer(view);
      },
      destroy: hide,
    }),
    props: {
      handleDOMEvents: { blur: hide },
      handleKeyDown(_, event) {
        // While the list is hidden, both keys go on to the editor's own commands.
        if (list.hidden || !['Enter', 'Escape'].includes(event.key)) return false;
        event.stopPropagation();
        if (event.key === 'Enter') (list.firstChild as HTMLElement).click();
        else hide();
        return true;
      },
    },
  });
}
