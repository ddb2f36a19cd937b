import { when } from 'mobx';
import { isDeleted, quietly } from '@/api/api';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { getStores } from '@/stores/getStores';
import { provideMissing } from '@/stores/missing';
import { loadMembers } from './getAllMembers';
import { loadApplication } from './loadApplication';

/** Keeps the ids that are still unknown once the workspace has loaded; none when the member has left it. */
async function awaitFirstLoad(
  ids: readonly string[],
  isLoaded: () => boolean,
  isKnown: (id: string) => boolean,
): Promise<string[]> {
  const { accountStore } = getStores();
  const { accountId } = accountStore;
  await when(() => accountStore.accountId !== accountId || isLoaded());
  return accountStore.accountId === accountId ? ids.filter((id) => !isKnown(id)) : [];
}

/** Loads members and applications that were created after the workspace had loaded: they are not pushed to everybody. */
export function findMissing(): void {
  provideMissing('member', async (ids) => {
    const { memberStore } = getStores();
    const unknown = await awaitFirstLoad(
      ids,
      () => !memberStore.isMembersFetching && memberStore.members.length > 0,
      (id) =>
        memberStore.members.some(
          (member) => member.id === id && member.status?.value !== MemberStatuses.invited,
        ),
    );
    if (unknown.length > 0) await loadMembers(quietly);
  });

  provideMissing('application', async (ids) => {
    const { applicationListStore } = getStores();
    const unknown = await awaitFirstLoad(
      ids,
      () => !applicationListStore.isLoading,
      (id) => applicationListStore.applications.has(id),
    );
    const load = (id: string) =>
      loadApplication(id).catch((error: unknown) => {
        // Deleted, or none that this member may see.
        if (!isDeleted(error)) throw error;
      });
    await Promise.all(unknown.map(load));
  });
}
