import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { Divider } from '@/ui/lists/dividers';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { useOwnProfile } from '@/ui/members/useOwnProfile';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { getInitials } from '@/utils/text';

const useStyles = makeStyles(({ colors }) => ({
  card: { flexDirection: 'row', alignItems: 'center', minHeight: 64, gap: 14 },
  phoneSpace: { marginBottom: 24 },
  texts: { flex: 1 },
  name: { fontWeight: '600', color: colors.texts.inputText },
  email: { fontWeight: '400', color: colors.texts.mediumGray },
}));

/** The signed-in member; a press opens the profile. */
export const ProfileHeader = observer(function ProfileHeader() {
  const styles = useStyles();
  const { colors, isLightTheme, isTablet } = useTheme().currentTheme;
  const { firstName, lastName, email, profileImage } = useOwnProfile() ?? {};
  return (
    <>
      <Touchable
        testID="solutions-more-header"
        onPress={() => navigate(GeneralScreen.userProfile)}
        style={[styles.card, !isTablet && styles.phoneSpace]}
      >
        <ProfileAvatar profileImage={profileImage} initials={getInitials(firstName, lastName)} />
        <View style={styles.texts}>
          <LargeFont numberOfLines={1} style={styles.name}>
            {[firstName, lastName].filter(Boolean).join(' ')}
          </LargeFont>
          <SmallFont numberOfLines={1} style={styles.email}>
            {email}
          </SmallFont>
        </View>
        <ArrowRightIcon fill={isLightTheme ? colors.icon.lightGrey : colors.icon.onSurface} />
      </Touchable>
      {isTablet ? <Divider height={48} /> : null}
    </>
  );
});
