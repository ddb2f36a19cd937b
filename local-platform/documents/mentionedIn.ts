import type { PlatformData } from '../data/PlatformData.ts';
import type { Account } from '../data/types.ts';
import { idList } from '../records/values.ts';

interface Node {
  type?: string;
  attrs?: { id?: string };
  content?: unknown[];
}

/** The ids of the members whom a rich-text document mentions. A team stands for its members and owners. */
export function mentionedIn(place: { data: PlatformData; account: Account }, document: unknown): string[] {
  const { type, attrs, content } = (document ?? {}) as Node;
  if (type !== 'mention')
    return Array.isArray(content) ? content.flatMap((node) => mentionedIn(place, node)) : [];
  const named = place.data.records.get(attrs?.id);
  if (!named) return [];
  const isTeam = named.application_id === place.account.teams_application;
  return isTeam ? [...idList(named.members), ...idList(named.owners)] : [named.id];
}
