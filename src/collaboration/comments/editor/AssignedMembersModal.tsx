import { observer } from 'mobx-react-lite';
import { ScrollView, useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useUserField } from '@/stores/useUserField';
import { Touchable } from '@/ui/buttons/Touchable';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { CheckMarkIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { MemberTeamItem } from '@/ui/members/MemberTeamItem';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { TABLET_SHEET_HEIGHT } from '../FilterCommentsModal';

type Props = {
  isVisible: boolean;
  assignedMembersId: string[];
  currentAssignId: string | undefined;
  onSelect: (id: string) => void;
  onCancel: () => void;
};

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 16,
    gap: 12,
  },
}));

/** Chooses one of the mentioned members. */
export const AssignedMembersModal = observer(function AssignedMembersModal({
  isVisible,
  assignedMembersId,
  currentAssignId,
  onSelect,
  onCancel,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const { height } = useWindowDimensions();
  const { getMember } = useUserField();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  return (
    <ModalWrapper
      isSafeTopInset
      isVisible={isVisible}
      onClose={onCancel}
      isDefaultPaddings={false}
      height={isTablet ? TABLET_SHEET_HEIGHT : height}
    >
      <ModalHeader
        title={t('comments.assign.assign-members-title')}
        rightComponent="none"
        onCancel={onCancel}
      />
      <ThinDivider />
      <ScrollView>
        <GrowingRows>
          {assignedMembersId.map((id) => {
            const member = getMember(id);
            return (
              <Touchable
                key={id}
                testID="assign-member"
                accessibilityRole="radio"
                aria-checked={id === currentAssignId}
                onPress={() => onSelect(id)}
                style={styles.row}
              >
                <MemberTeamItem {...member} email={member?.email?.[0]} />
                {id === currentAssignId ? <CheckMarkIcon fill={adaptiveSolutionColor} /> : null}
              </Touchable>
            );
          })}
        </GrowingRows>
      </ScrollView>
    </ModalWrapper>
  );
});
