import { when } from 'mobx';
import { isDeleted, isRefused, quietly } from '@/api/api';
import { TagService } from '@/api/TagService';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { getStores } from '@/stores/getStores';
import { provideMissing } from '@/stores/missing';
import { loadMembers } from './getAllMembers';
import { loadApplication } from './loadApplication';
import { loadTeams } from './loadTeams';

/**
 * Keeps the ids that are still unknown once their list has loaded and no template is previewed; none when the member has
 * left the workspace.
 */
async function awaitFirstLoad(
  ids: readonly string[],
  isLoaded: () => boolean,
  isKnown: (id: string) => boolean,
): Promise<string[]> {
  const { accountStore, solutionTemplateStore } = getStores();
  const { accountId } = accountStore;
  const isLeft = () => accountStore.accountId !== accountId;
  await when(() => isLeft() || (isLoaded() && !solutionTemplateStore.solutionTemplateId));
  return isLeft() ? [] : ids.filter((id) => !isKnown(id));
}

/** Loads a list again when it lacks some of the ids. Resolves to whether they were missing only there. */
async function completeList(
  ids: readonly string[],
  isLoaded: () => boolean,
  isKnown: (id: string) => boolean,
  load: () => Promise<unknown>,
): Promise<boolean> {
  const unknown = await awaitFirstLoad(ids, isLoaded, isKnown);
  if (unknown.length === 0) return true;
  await load();
  return unknown.some(isKnown);
}

/**
 * Loads members, teams, applications and tags that were created after the workspace had loaded: they are not pushed to
 * everybody.
 */
export function provideMissingLoaders(): void {
  const havePeopleLoaded = () => {
    const { isMembersFetching, members } = getStores().memberStore;
    return !isMembersFetching && members.length > 0;
  };
  const isMember = (id: string) => {
    const member = getStores().memberStore.membersById.peek(id);
    return member !== undefined && member.status?.value !== MemberStatuses.invited;
  };
  const isTeam = (id: string) => getStores().memberStore.teamsById.peek(id) !== undefined;
  provideMissing('member', (ids) =>
    completeList(ids, havePeopleLoaded, isMember, () => loadMembers(quietly)),
  );
  provideMissing('team', (ids) => completeList(ids, havePeopleLoaded, isTeam, () => loadTeams(quietly)));

  provideMissing('tag', (ids) => {
    const { tagsStore } = getStores();
    const isKnown = (id: string) => tagsStore.tagsById.peek(id) !== undefined;
    return completeList(ids, () => !tagsStore.isLoading, isKnown, loadNewTags);
  });

  provideMissing('application', async (ids) => {
    const { applicationListStore } = getStores();
    const { applications } = applicationListStore;
    const unknown = await awaitFirstLoad(
      ids,
      () => !applicationListStore.isLoading,
      (id) => applications.has(id),
    );
    const load = (id: string) =>
      loadApplication(id).catch((error: unknown) => {
        // None that this member may see.
        if (!isDeleted(error) && !isRefused(error)) throw error;
      });
    await Promise.all(unknown.map(load));
    // Each is a small request of its own, which need not wait.
    return true;
  });
}

/** Adds the tags that others have created in the open solution. */
async function loadNewTags(): Promise<void> {
  const { solutionStore, tagsStore } = getStores();
  const { mainSolutionId } = solutionStore;
  if (!mainSolutionId) return;
  const tags = await TagService.getTagsLabelBySolutionId(mainSolutionId, quietly);
  if (solutionStore.mainSolutionId === mainSolutionId) tagsStore.addTags(tags);
}
