/*
 * Provides search state over the teams that have no entry in the permission editor, matching by
 * name; a team leaves the candidates once it has an entry.
 */
import { useStores } from '@/stores/useStores';
import { useSearch } from '@/utils/useSearch';
import { usePermissionEditor } from './PermissionEditorContext';

/** Searches the teams without access. */
export function useTeamSearch() {
  const { memberStore } = useStores();
  const { teams: entries } = usePermissionEditor().entries;
  const listedIds = new Set(entries.map(({ entity }) => entity));
  const candidates = memberStore.teams.filter(({ id }) => !listedIds.has(id));
  return useSearch(candidates, '', 'name');
}
