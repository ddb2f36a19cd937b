import { useStores } from '@/stores/useStores';

/** Removes the ids of people who are no longer members of the workspace. */
export function useActiveMembers(ids: string[]): string[] {
  const { membersById } = useStores().memberStore;
  return ids.every((id) => membersById.has(id)) ? ids : ids.filter((id) => membersById.has(id));
}
