import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import type { MemberModel } from '@/model/people/MemberModel';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { getStatusEndText } from './getStatusEndText';
import { isStatusExpired, readStatus } from './readStatus';
import { saveUserStatus } from './saveUserStatus';

const useStyles = makeStyles(({ colors, isTablet }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    gap: 8,
    width: isTablet ? 450 : '100%',
    height: 40,
    marginTop: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.border.alto,
  },
  text: { flexShrink: 1, color: colors.texts.inputText },
  end: { flexShrink: 0, fontWeight: '400', color: colors.texts.mediumGray },
}));

type Props = { member: Pick<MemberModel, 'id' | 'availabilityStatus' | 'timezone'> };

/** Another member's status. One that has ended is not shown, and is cleared on the server. */
export const StatusPreview = observer(function StatusPreview({ member }: Props) {
  const styles = useStyles();
  const { selectedLocale } = useStores().userPreferencesStore;
  const status = readStatus(member.availabilityStatus);
  const isExpired = isStatusExpired(member);

  useEffect(() => {
    // Without an alert: the platform may let only administrators change others.
    if (isExpired) void saveUserStatus(member.id, undefined, true).catch(() => undefined);
  }, [isExpired, member.id]);

  if (!status.status || isExpired) return null;
  return (
    <View testID="member-status" style={styles.box}>
      {status.emoji ? <MediumFont>{status.emoji}</MediumFont> : null}
      <MediumFont numberOfLines={1} style={styles.text}>
        {status.status}
      </MediumFont>
      <SmallFont numberOfLines={1} style={styles.end}>
        {getStatusEndText(status, selectedLocale).trim()}
      </SmallFont>
    </View>
  );
});
