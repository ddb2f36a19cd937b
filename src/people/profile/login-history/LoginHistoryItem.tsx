/*
 * Renders one login entry as a heading with place and address, followed by up to three smaller
 * lines. Each line is put together from parts that may be missing: empty parts are filtered out
 * before joining, so no separator is left hanging, and a line without parts is dropped. Language
 * and date format come from the preferences store, and as an observer the row follows changes to
 * them.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { LoginHistoryEntry } from '@/api/UserProfileService';
import { formatTimeHumanizer } from '@/fields/dates/durations';
import { formatWallClock } from '@/fields/dates/formatWallClock';
import { toDateFnsFormat } from '@/fields/dates/getDateFormat';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { PlaceIcon } from '../profileIcons';
import { readAddress } from './readAddress';

/**
 * This method is kept out of the table below because its label is translated.
 */
const EMAIL = 1;
/** The other ways to sign in; their names are the same in every language. */
const authMethods: { [method: number]: string | undefined } = {
  2: 'Google',
  3: 'Microsoft',
  4: 'Apple',
};

const useStyles = makeStyles(({ colors }) => ({
  item: { flexDirection: 'row', gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  texts: { flex: 1, gap: 2 },
  place: { color: colors.texts.inputText },
  detail: { fontWeight: '400', color: colors.texts.mediumGray },
}));

/** One sign-in: where, when and how. */
export const LoginHistoryItem = observer(function LoginHistoryItem({
  loginHistoryModel: { datetime, duration, parameters },
}: {
  loginHistoryModel: LoginHistoryEntry;
}) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { accents } = useTheme().currentTheme;
  const { selectedLanguage, selectedLocale } = useStores().userPreferencesStore;
  const language = selectedLanguage.value;
  const { location, browser, operation_system, auth_method } = parameters;

  // A city Oslo in Norway reads "Oslo, Norway"; without a city only "Norway" remains, and without
  // a location the text is empty.
  const place = [location?.city, location?.country_name].filter(Boolean).join(', ');
  const start = serverToLocalDate(datetime, true);
  // Day and time are formatted separately so that a translated word can stand between them. If one
  // of them comes out empty, the other is shown without that word.
  const dayAndTime = [toDateFnsFormat(selectedLocale.date_format), 'HH:mm']
    .map((pattern) => formatWallClock(start, pattern, language))
    .filter(Boolean);
  const length = formatTimeHumanizer(duration, language, 'standard');
  // A duration of 3725 seconds adds " - 1 hr 2 mins 5 secs" in English after the time, while 0
  // gives an empty text and no dash. A missing method is looked up as 0, which the table does not
  // have, so its line disappears. The remaining texts serve as React keys below and so need to
  // differ within a row.
  const details = [
    [dayAndTime.join(` ${t('date.at')} `), length].filter(Boolean).join(' - '),
    [browser, operation_system].filter(Boolean).join(' • '),
    auth_method === EMAIL ? t('auth.email') : authMethods[auth_method ?? 0],
  ];
  return (
    <View testID="login-history-item" style={styles.item}>
      <PlaceIcon size={20} fill={accents.link} />
      <View style={styles.texts}>
        <MediumFont style={styles.place}>
          {[place, readAddress(parameters.ip_address)].filter(Boolean).join(' - ')}
        </MediumFont>
        {details.filter(Boolean).map((text) => (
          <SmallFont key={text} style={styles.detail}>
            {text}
          </SmallFont>
        ))}
      </View>
    </View>
  );
});
