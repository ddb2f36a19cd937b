/*
 * Draws a status as a bordered pill with two press targets side by side: the wide one opens the
 * editing sheet, the small one saves without a status and so clears it. What is drawn is the
 * stored status with its gaps filled by readStatus, or the default status once useExpiredStatus
 * reports that the end has passed. The only state held here is whether the sheet is open; the
 * status itself lives on the member.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { MemberModel } from '@/model/people/MemberModel';
import { defaultStatus } from '@/model/people/UserStatus';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { Touchable } from '@/ui/buttons/Touchable';
import { useModalState } from '@/ui/hooks/useModalState';
import { CloseIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { EditUserStatusModal } from './EditUserStatusModal';
import { readStatus } from './readStatus';
import { saveUserStatus } from './saveUserStatus';
import { SmileIcon } from './SmileIcon';
import { StatusText } from './StatusText';
import { useExpiredStatus } from './useExpiredStatus';

/**
 * The press area is 38 high because the box of 40 loses 1 to its border at the top and 1 at the
 * bottom. A radius of 20 is half of the least height, which makes the ends round.
 */
const useStyles = makeStyles(({ colors, isTablet }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: isTablet ? 450 : '100%',
    minHeight: 40,
    marginTop: 24,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.border.alto,
  },
  press: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 38,
    paddingHorizontal: 16,
  },
  placeholder: { flexShrink: 1, color: colors.texts.mediumGray },
  clear: { paddingRight: 16 },
}));

/** The signed-in member's status: a press edits it, the cross clears it. */
export const OwnStatus = observer(function OwnStatus({ member }: { member: MemberModel }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const [isEditing, setIsEditing] = useModalState(false);
  // This hook does more than answer: for an ended status it also starts the clearing on the
  // server.
  const isExpired = useExpiredStatus(member);
  // The default takes the place of an ended status at once, since the clearing first loads the
  // members and may fail without a message.
  const status = isExpired ? defaultStatus : readStatus(member.availabilityStatus);

  return (
    <View style={styles.box}>
      <Touchable testID="own-status" onPress={() => setIsEditing(true)} style={styles.press}>
        {status.emoji ? (
          <MediumFont>{status.emoji}</MediumFont>
        ) : (
          <SmileIcon size={20} fill={colors.texts.mediumGray} />
        )}
        {status.status ? (
          <StatusText status={status} />
        ) : (
          <MediumFont numberOfLines={1} style={styles.placeholder}>
            {t('user-profile.account-info.status.placeholder')}
          </MediumFont>
        )}
      </Touchable>
      {status.status ? (
        <Touchable
          testID="clear-status"
          accessibilityLabel={t('accessibility.remove-item', { name: status.status })}
          hitSlop={12}
          onPress={() => void saveUserStatus(member.id).catch(ErrorReportingService.captureException)}
          style={styles.clear}
        >
          <CloseIcon size={12} fill={colors.buttons.close} />
        </Touchable>
      ) : null}
      <EditUserStatusModal member={member} visible={isEditing} onClose={() => setIsEditing(false)} />
    </View>
  );
});
