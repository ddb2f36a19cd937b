import { View } from 'react-native';
import type { ChecklistItem } from '../kavro-doc/useReachTextOps';
import { makeStyles } from '../theme/makeStyles';
import { DueDateOption } from './DueDateOption';
import { UnassignOption } from './UnassignOption';

type Props = {
  item: ChecklistItem;
  /** The item's text is being edited: also offer the options that are not set yet. */
  isFocused: boolean;
  /** Without it, the options are read-only. */
  onItemChanged?: (item: ChecklistItem) => void;
  fieldModalWidth: number;
};

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginLeft: 32, columnGap: 16 },
  focused: { marginVertical: 8 },
}));

/** The due date and the assignee under an item of a checklist. */
export function DateUserOptions({ item, isFocused, onItemChanged, fieldModalWidth }: Props) {
  const styles = useStyles();
  return (
    <View style={[styles.row, isFocused && styles.focused]}>
      <DueDateOption
        item={item}
        isOffered={isFocused}
        onChange={onItemChanged && ((due_date) => onItemChanged({ ...item, due_date }))}
        fieldModalWidth={fieldModalWidth}
      />
      <UnassignOption
        itemId={item.id}
        assignee={item.assignee}
        isOffered={isFocused}
        onChange={onItemChanged && ((assignee) => onItemChanged({ ...item, assignee }))}
      />
    </View>
  );
}
