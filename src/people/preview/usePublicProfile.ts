import { quietly } from '@/api/api';
import { TagService } from '@/api/TagService';
import { asList } from '@/fields/readValue';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { MemberModel } from '@/model/people/MemberModel';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';

/** Fields of the application "Members", and properties of a member. */
export type PublicUserInfoType = 'hobbies' | 'certifications' | 'skills';

type Label = { id: string; label: string };

/** The labels of a member's values, which are joined with commas: first those of choices, then those of tags. */
export function getLabels(values: string | undefined, choices: Label[], tags: Label[]): string[] {
  const ids = new Set(values?.split(','));
  return [...choices, ...tags].filter(({ id }) => ids.has(id)).map(({ label }) => label);
}

/** The texts of a member's hobbies, certifications and skills. */
export function usePublicProfile() {
  const { applicationListStore, solutionListStore } = useStores();
  const system = solutionListStore.solutions.find(({ name }) => name === 'System');
  const { data: tags } = useLoad(system?.id, () => TagService.getTagsLabelBySolutionId(system!.id, quietly));

  return {
    isLoadTags: tags !== undefined,
    filteredValues(kind: PublicUserInfoType, member: MemberModel | undefined): string[] {
      const structure = applicationListStore.getMembersApplication?.structure ?? [];
      const params = structure.find(({ slug }) => slug === kind)?.params;
      const choices = (asList(params?.choices) as ChoiceModel[]).map(({ value, label }) => ({
        id: String(value),
        label,
      }));
      return getLabels(member?.[kind], choices, tags ?? []);
    },
  };
}
