import { observer } from 'mobx-react-lite';
import { useUserField } from '@/stores/useUserField';
import { useTheme } from '@/ui/theme/useTheme';
import { filterMap, isArrayOfStrings, toggleValue } from '@/utils/lists';
import { UserInputItem } from '../../../settings/choosers/UserInputItem';
import { UserInputModalWithPermissions } from '../../../settings/choosers/UserInputModalWithPermissions';
import { useSelection } from '../../../settings/filter/inputs/useSelection';
import type { FilterFieldProps } from './FilterFieldProps';
import { FilterWidgetFieldContainer } from './FilterWidgetFieldContainer';

/** The default of a member tile is one member. */
function getSelectedIds(chosen: unknown, defaultValue: unknown): readonly string[] {
  if (chosen === undefined) return typeof defaultValue === 'string' ? [defaultValue] : [];
  return isArrayOfStrings(chosen) ? chosen : [];
}

export const FilterWidgetUserField = observer(function FilterWidgetUserField({
  preset,
  fieldStructure,
  chosen,
  onFilterUpdate,
}: FilterFieldProps) {
  const { colors, text } = useTheme().currentTheme;
  const { getMember } = useUserField();
  const ids = getSelectedIds(chosen, preset.default_value);
  const { isVisible, selection, open, select, close, confirm } = useSelection(ids, onFilterUpdate);
  return (
    <>
      <FilterWidgetFieldContainer label={fieldStructure.label} comparison={preset.comparison} onPress={open}>
        {filterMap(ids, getMember).map((member) => (
          <UserInputItem
            key={member.id}
            isPreview
            member={member}
            color={colors.texts.darkBlue}
            backgroundColor={colors.container.background}
            nameStyles={{ fontSize: text.small.size }}
          />
        ))}
      </FilterWidgetFieldContainer>
      <UserInputModalWithPermissions
        isVisible={isVisible}
        onClose={close}
        onDonePress={confirm}
        selectedMemberIds={selection}
        selectMember={(id) => select(toggleValue(selection, id))}
        isSingleSelect={false}
        withCurrentUser
      />
    </>
  );
});
