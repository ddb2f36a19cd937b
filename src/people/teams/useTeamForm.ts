import { useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { isUniqueTeamName } from '@/api/isUniqueTeamName';
import { MemberService } from '@/api/MemberService';
import { isAnswerLost } from '@/api/recoveries';
import { required } from '@/api/repairs';
import { UserProfileService } from '@/api/UserProfileService';
import { useTranslation } from '@/i18n/useTranslation';
import { getAllMembers } from '@/live/getAllMembers';
import { Colors } from '@/model/colors/Colors';
import { type TeamModel, TeamStatuses, TeamTypes } from '@/model/people/TeamModel';
import { useStores } from '@/stores/useStores';
import { whileSaving } from '@/stores/whileSaving';
import { withBusy } from '@/stores/withBusy';
import { useCreateOnce } from '@/ui/hooks/useCreateOnce';
import { useDraftForm } from '@/ui/hooks/useDraftForm';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { trimTexts, trimTyped } from '@/utils/typedTexts';
import { useOneAtATime } from '@/utils/useOneAtATime';

export interface TeamForm {
  name: string;
  color: { name: string; value: string }[];
  type: TeamTypes;
  status: { value: TeamStatuses };
  /** Member ids, in the order in which they were added. */
  members: string[];
  owners: string[];
}

export interface TeamFormState {
  form: UseFormReturn<TeamForm>;
  /** The error under the name; undefined while there is none. */
  validateName: (name: string) => Promise<string | undefined>;
  /** Resolves to whether the form can be sent. */
  check: () => Promise<boolean>;
  /** Checks the form and sends it. Resolves to whether the team exists now. */
  create: () => Promise<boolean>;
}

/** The form of a new team, which both of its sheets fill in. */
export function useTeamForm(): TeamFormState {
  const { t } = useTranslation();
  const { memberStore, applicationListStore } = useStores();
  const tellFailure = useTellFailure();
  /** Why the server could not be asked for the name. */
  const failure = useRef<unknown>(undefined);
  /** The names in attempts without an answer: each may be taken by this very team. */
  const [uncertainNames] = useKeptState('uncertain team names', () => new Set<string>());
  const teamsApplicationId = applicationListStore.getTeamApplication?.id ?? '';
  const form = useDraftForm<TeamForm>('team', {
    mode: 'onChange',
    defaultValues: {
      name: '',
      color: [{ name: '', value: Colors.dBlue }],
      type: TeamTypes.public,
      status: { value: TeamStatuses.active },
      members: [],
      owners: [memberStore.currentMemberId],
    },
  });

  async function isNameValid() {
    failure.current = undefined;
    const isValid = await form.trigger();
    if (failure.current !== undefined) tellFailure(failure.current);
    return isValid && failure.current === undefined;
  }

  const createOnce = useCreateOnce<Omit<TeamModel, 'id'>, TeamModel>('team', {
    create: async (team) =>
      required((await MemberService.createTeam({ ...team, id: null }, teamsApplicationId)) ?? undefined),
    loadCandidates: () => UserProfileService.getTeams(teamsApplicationId),
    getOrigin: (team) => team.first_created,
    isSame: (team, sent) => team.name === sent.name,
    change: (team, changes) => MemberService.changeTeam(team.id, changes, teamsApplicationId),
  });

  async function send() {
    if (!(await isNameValid())) return false;
    const values = trimTexts(form.getValues());
    try {
      memberStore.addTeam(await createOnce(values));
    } catch (error) {
      if (isAnswerLost(error)) uncertainNames.add(values.name);
      else uncertainNames.delete(values.name);
      throw error;
    }
    await getAllMembers();
    return true;
  }

  const create = useOneAtATime(() => withBusy(() => whileSaving(send)));

  return {
    form,
    async validateName(name) {
      const typed = trimTyped(name);
      if (!typed) return t('manage-teams.team-name-required');
      if (uncertainNames.has(typed)) return undefined;
      try {
        return (await isUniqueTeamName(typed, teamsApplicationId)) ? undefined : t('manage-teams.unique');
      } catch (error) {
        failure.current = error;
        return undefined;
      }
    },
    check: async () => (await withBusy(isNameValid)) ?? false,
    create: async () => (await create()) ?? false,
  };
}
