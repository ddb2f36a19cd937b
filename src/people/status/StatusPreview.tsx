/*
 * Renders a status without any press targets, in a pill as wide as the one in OwnStatus. The
 * stored value goes through readStatus, which fills its gaps, and useExpiredStatus judges its end.
 * A status without a text yields nothing, even when it has an emoji.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { MemberModel } from '@/model/people/MemberModel';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { readStatus } from './readStatus';
import { StatusText } from './StatusText';
import { useExpiredStatus } from './useExpiredStatus';

const useStyles = makeStyles(({ colors, isTablet }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    gap: 8,
    width: isTablet ? 450 : '100%',
    minHeight: 40,
    marginTop: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.border.alto,
  },
}));

/**
 * The id is needed for clearing, the timezone for an end that is stored without a zone.
 */
type Props = { member: Pick<MemberModel, 'id' | 'availabilityStatus' | 'timezone'> };

/** Another member's status. One that has ended is not shown, and is cleared on the server. */
export const StatusPreview = observer(function StatusPreview({ member }: Props) {
  const styles = useStyles();
  const status = readStatus(member.availabilityStatus);
  // Must stay above the early return, because React needs the same hooks on each render.
  const isExpired = useExpiredStatus(member);

  if (!status.status || isExpired) return null;
  return (
    <View testID="member-status" style={styles.box}>
      {status.emoji ? <MediumFont>{status.emoji}</MediumFont> : null}
      <StatusText status={status} />
    </View>
  );
});
