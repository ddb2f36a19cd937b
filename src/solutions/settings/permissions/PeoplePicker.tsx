/*
 * Shows a searchable sheet in which people are ticked, for three different purposes. Which sheet
 * is open and who is ticked live in the shared permission editor, while the search text, the
 * groups and the action of the header button come from the owner through props. A tap toggles an
 * id in the editor, and the observer redraws the checkboxes from there.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getShownName, hasName } from '@/model/people/getShownName';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { ThinDivider } from '@/ui/lists/dividers';
import { MemberRow } from '@/ui/members/MemberRow';
import { SearchableList } from '@/ui/members/SearchableList';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ListHeading } from './ListHeading';
import { usePermissionEditor } from './PermissionEditorContext';
import type { Person } from './Person';

export interface PeopleGroup {
  heading?: string;
  people: readonly Person[];
  /**
   * Teams get their shown name as test id, members their id.
   */
  areTeams?: boolean;
}

interface Props {
  sheet: 'addManagers' | 'addTeams' | 'addEntities';
  title: string;
  rightComponent: 'done' | 'next';
  /**
   * Has to close the picker itself where that is wanted, as the editor's addManagers and
   * addEntities do.
   */
  onDone: () => void;
  search: string;
  onSearch: (text: string) => void;
  /**
   * The list hands back a group's index, which is looked up here, so sections and groups must keep
   * the same order.
   */
  groups: readonly PeopleGroup[];
  onAvatarPress?: (id: string) => void;
  /** Sheets above the picker. */
  children?: ReactNode;
}

/** The sheet for finding and selecting members and teams. */
export const PeoplePicker = observer(function PeoplePicker(props: Props) {
  const { adaptiveSolutionColor } = useCurrentSolution();
  const editor = usePermissionEditor();
  const { sheet, groups, onAvatarPress } = props;
  const { pickedIds } = editor;
  // All pickers share one list of ticked ids, which stays filled after closing until the next
  // openPicker. Without this check, a closed picker would report the ticks of another as its own
  // changes.
  const isOpen = editor.isOpen(sheet);
  const close = () => editor.close(sheet);
  return (
    <FormSheetModal
      testID={sheet}
      isVisible={isOpen}
      closeOnSwipe={false}
      onClose={close}
      hasChanges={isOpen && pickedIds.length > 0}
    >
      <View style={{ flex: 1 }}>
        <ModalHeader
          title={props.title}
          leftComponent="back"
          rightComponent={props.rightComponent}
          onCancel={close}
          rightComponentAction={props.onDone}
        />
        <ThinDivider />
        <SearchableList
          search={props.search}
          onSearch={props.onSearch}
          sections={groups.map(({ heading, people }) => ({
            heading: heading ? <ListHeading title={heading} /> : undefined,
            people,
          }))}
          renderPerson={(person, group) => (
            <MemberRow
              testID={groups[group]?.areTeams ? getShownName(person) : person.id}
              member={person}
              mark="checkbox"
              isSelected={pickedIds.includes(person.id)}
              color={adaptiveSolutionColor}
              onPress={() => editor.togglePicked(person.id)}
              onAvatarPress={onAvatarPress && hasName(person) ? () => onAvatarPress(person.id) : undefined}
            />
          )}
        />
      </View>
      {props.children}
    </FormSheetModal>
  );
});
