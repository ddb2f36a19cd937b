import { useStores } from '@/stores/useStores';

/** The ids without those of people who are no members of the workspace any more. Call it inside an observer. */
export function useActiveMembers(ids: string[]): string[] {
  const { membersById } = useStores().memberStore;
  return ids.every((id) => membersById.has(id)) ? ids : ids.filter((id) => membersById.has(id));
}
