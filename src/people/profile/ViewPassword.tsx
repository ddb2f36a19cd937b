/*
 * Tells the member whether a password exists and when it last changed, and links to the form that
 * changes or creates it. Everything shown derives from two fields of the profile in `memberStore`,
 * and nothing is loaded or kept here. Because the component is an observer, it renders again when
 * the store's profile changes. The same flag picks the title, the description, the link text and
 * the parameter passed on to the reset screen, so these agree with each other.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { dateFormat } from '@/fields/dates/getDateFormat';
import { displayDateAgoFormat } from '@/fields/dates/relativeDates';
import { utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen, PasswordResetScreens } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont, MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { PasswordIcon } from './profileIcons';

/**
 * The radius of 60 is half of the 120 by 120 box, which makes the picture's background a circle.
 * Change the three numbers together.
 */
const useStyles = makeStyles(({ colors, accents }) => ({
  page: { alignItems: 'center', paddingTop: 64, paddingHorizontal: 24, paddingBottom: 40 },
  picture: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 24,
    borderRadius: 60,
    backgroundColor: colors.container.fieldBackground,
  },
  title: { textAlign: 'center', color: colors.texts.inputText },
  description: {
    maxWidth: 420,
    marginTop: 12,
    paddingHorizontal: 32,
    textAlign: 'center',
    fontWeight: '400',
    color: colors.texts.mediumGray,
  },
  press: { marginTop: 24 },
  link: { textAlign: 'center', color: accents.link },
}));

/** Whether the member has a password and when it was changed, with the way to change it. */
export const ViewPassword = observer(function ViewPassword() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { accents } = useTheme().currentTheme;
  const { memberStore, userPreferencesStore } = useStores();
  const { selectedLanguage } = userPreferencesStore;
  const profile = memberStore.currentUserProfileInformation;
  // The date may be null or missing, as it also is while there is no profile; the sentence about
  // the last change is then left out.
  const changedOn = profile?.last_change_date_password as string | null | undefined;
  // Only a literal `true` counts, so a missing profile or flag is shown as no password.
  const hasPassword = profile?.has_password === true;

  // The date is first moved into the member's zone and then formatted, whereas the relative text
  // gets the original string and the chosen language.
  const changeText = changedOn
    ? `${t('user-password.change-password-info')} ${dateFormat(utcStringIntoZonedDate(changedOn), 'MMM dd yyyy')} (${displayDateAgoFormat(changedOn, t, selectedLanguage)})`
    : '';
  // With a password but no date of change this is an empty string, and the description is then not
  // rendered at all.
  const description = hasPassword ? changeText : t('user-password.no-password-description');

  // The asterisks are fixed text, so their number says nothing about the password's length.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.picture}>
        <PasswordIcon size={56} fill={accents.link} />
      </View>
      <LargeFont style={styles.title}>
        {hasPassword ? `${t('user-password.password')}: **********` : t('user-password.no-password')}
      </LargeFont>
      {description ? <SmallFont style={styles.description}>{description}</SmallFont> : null}
      <Touchable
        testID="password-link"
        accessibilityRole="link"
        hitSlop={20}
        onPress={() =>
          navigate(GeneralScreen.resetPassword, {
            screen: PasswordResetScreens.changePassword,
            params: { type: hasPassword ? 'change' : 'create' },
          })
        }
        style={styles.press}
      >
        <MediumFont style={styles.link}>
          {t(hasPassword ? 'user-password.change-password' : 'user-password.set-first-password')}
        </MediumFont>
      </Touchable>
    </ScrollView>
  );
});
