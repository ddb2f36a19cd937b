/*
 * Draws a row that, when pressed, turns the member into a contact card and hands it to the phone's
 * contacts. The function that writes phone numbers comes from a hook, so it is fetched while
 * rendering and passed into the plain function that builds the card on the press.
 */
import { useTranslation } from '@/i18n/useTranslation';
import type { MemberModel } from '@/model/people/MemberModel';
import { contacts } from '@/platform/contacts';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { Touchable } from '@/ui/buttons/Touchable';
import { icon, line } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { getVisitCardInfo } from './getVisitCardInfo';
import { useWritePhone } from './useWritePhone';

const CardIcon = icon(
  'CardIcon',
  line('M3 5h18v14H3zM8.5 8.5a2 2 0 1 0 0 4 2 2 0 0 0 0-4zM5.5 16a3 2.5 0 0 1 6 0M14 10h4M14 14h4', 1.8),
);

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    minHeight: 44,
    marginHorizontal: 24,
    gap: 10,
  },
  text: { fontWeight: '400', color: colors.texts.inputText },
}));

/** Saves the member as a contact of the phone. */
export function VisitCard({ member, color }: { member?: MemberModel; color: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const writePhone = useWritePhone();
  const save = async () => {
    // The row is drawn even without a member; a press then does nothing.
    if (!member) return;
    try {
      // The card is built inside the try block too, so an error in its data is reported just like
      // a refused contact.
      await contacts.add(getVisitCardInfo(member, writePhone), t('common.cancel'));
    } catch (error) {
      void ErrorReportingService.captureException(error, { memberId: member.id });
    }
  };
  return (
    <Touchable testID="visit-card" onPress={() => void save()} style={styles.row}>
      <CardIcon fill={color} />
      <MediumFont style={styles.text}>{t('public-user-profile.visit-card')}</MediumFont>
    </Touchable>
  );
}
