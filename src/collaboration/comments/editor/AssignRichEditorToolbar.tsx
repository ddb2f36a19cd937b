import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName } from '@/model/people/getShownName';
import { useUserField } from '@/stores/useUserField';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { AssignedMembersModal } from './AssignedMembersModal';

type Props = {
  /** The assignee's member id. */
  assignedTo: string | null;
  /** The mentioned members, at least one. */
  assignedIds: string[];
  onAssign: (id: string | null) => void;
};

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '100%',
    height: 48,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.dividers.headerDivider,
  },
  text: { flexShrink: 1, color: colors.texts.inputText },
  arrow: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
}));

/** Offers a mentioned member as the assignee of the comment. */
export const AssignRichEditorToolbar = observer(function AssignRichEditorToolbar({
  assignedTo,
  assignedIds,
  onAssign,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { getMember } = useUserField();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [chosen, setChosen] = useState(assignedTo);
  const [isListOpen, setIsListOpen] = useState(false);

  const selected = assignedIds.find((id) => id === chosen) ?? assignedIds[0] ?? null;
  // The assignee may no longer be mentioned: then the box promises nothing about the member shown.
  const isTicked = selected !== null && selected === assignedTo;
  const title = t('comments.assign.assign-toolbar-title', {
    $itemName: getShownName(getMember(selected ?? '')),
  });
  return (
    <View testID="assign-toolbar" style={styles.row}>
      <Checkbox
        value={isTicked}
        color={adaptiveSolutionColor}
        accessibilityLabel={title}
        onValueChange={(isOn) => {
          // Mentions added before this one must not take its place.
          setChosen(selected);
          onAssign(isOn ? selected : null);
        }}
      />
      <MediumFont numberOfLines={1} style={styles.text}>
        {title}
      </MediumFont>
      {assignedIds.length > 1 ? (
        <Touchable
          testID="assign-choose"
          accessibilityLabel={t('comments.assign.assign-members-title')}
          hitSlop={8}
          onPress={() => setIsListOpen(true)}
          style={styles.arrow}
        >
          <ArrowDownSmallIcon fill={adaptiveSolutionColor} />
        </Touchable>
      ) : null}
      <AssignedMembersModal
        isVisible={isListOpen}
        assignedMembersId={assignedIds}
        currentAssignId={selected ?? undefined}
        onSelect={(id) => {
          setChosen(id);
          onAssign(isTicked ? id : null);
          setIsListOpen(false);
        }}
        onCancel={() => setIsListOpen(false)}
      />
    </View>
  );
});
