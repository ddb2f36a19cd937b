import { ContentType } from '@/model/fields/ContentType';
import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import { partsOf } from '@/ui/kavro-doc/documentContent';

/**
 * The ids mentioned in the paragraphs of a document, in order of first appearance. Mentions in list items are not
 * among them.
 */
export function getAssignedMembersIds(nodes?: readonly KavroDocNode[]): string[] {
  const ids = partsOf(nodes)
    .flatMap(({ content }) => partsOf(content))
    .flatMap(({ type, attrs }) => (type === ContentType.Mention && attrs?.id ? [String(attrs.id)] : []));
  return [...new Set(ids)];
}

/** Leaves out teams, which cannot be assigned. */
export function matchIds(
  nodes: readonly KavroDocNode[] | undefined,
  members: { has: (id: string) => boolean },
): string[] {
  return getAssignedMembersIds(nodes).filter((id) => members.has(id));
}
