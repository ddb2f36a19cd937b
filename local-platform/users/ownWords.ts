import { newId } from '../data/ids.ts';
import type { Actor } from '../server/Actor.ts';
import { emptySolution } from '../solutions/emptySolution.ts';
import { profileOptions } from './profileOptions.ts';

/** The hidden solution of the workspace's own tables. Its tags are the words that members add to their profiles. */
function systemSolution(actor: Actor): string {
  const { data, account } = actor;
  const id = `${account.id}-system`;
  if (!data.solutions.get(id)) {
    const solution = emptySolution(actor);
    // Whoever adds the first word does not manage it.
    const permissions = { ...solution.permissions, owners: [] };
    data.solutions.put({ ...solution, id, name: 'System', hidden: true, permissions });
  }
  return id;
}

/** What a member record holds for the words of a profile: choices, and the ids of tags for all others. */
export function storedWords(actor: Actor, field: string, words: unknown): string[] {
  return (Array.isArray(words) ? (words as string[]) : []).map((word) => {
    if (profileOptions[field]?.includes(word)) return word;
    const solution = systemSolution(actor);
    const held = actor.data.tags.group(solution).find(({ label }) => label === word);
    return (held ?? actor.data.tags.put({ id: newId(), label: word, solution, is_shared: false })).id;
  });
}
