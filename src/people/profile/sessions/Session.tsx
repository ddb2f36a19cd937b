/*
 * Draws one session as a row: an icon for its system, its texts, and below them whatever the
 * caller passes as children. The texts come from getSessionTexts, which ActiveSessions also uses
 * for the button's accessibility label, so both say the same.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ActiveSession } from '@/api/UserProfileService';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { PhoneDeviceIcon, SessionsIcon } from '../profileIcons';
import { getSessionTexts, getSystem } from './getSessionTexts';

/**
 * The start is shown by default; ActiveSessions turns it off for the current session.
 */
type Props = { sessionModel: ActiveSession; showDateTime?: boolean; children: ReactNode };

/** By the names that the platform gives, without versions. */
const systemIcons: { [system: string]: typeof SessionsIcon | undefined } = {
  'Mac OS X': SessionsIcon,
  Windows: SessionsIcon,
  okhttp: PhoneDeviceIcon,
  Android: PhoneDeviceIcon,
  IOS: PhoneDeviceIcon,
  'Mobile Windows': PhoneDeviceIcon,
};

/**
 * The texts take the width that the icon leaves, so long ones wrap beside it and do not push past
 * the row.
 */
const useStyles = makeStyles(({ colors }) => ({
  session: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 2 },
  device: { color: colors.texts.inputText },
  detail: { fontWeight: '400', color: colors.texts.mediumGray },
}));

/** The device, place and start of a session, with its state or button below. */
export function Session({ sessionModel, showDateTime = true, children }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { accents } = useTheme().currentTheme;
  const system = getSystem(sessionModel);
  // The name comes from the platform, so only the table's own keys may match: a plain lookup of
  // "constructor" would find an inherited function and render it as an icon. The match is exact,
  // including case, and an unknown system simply has no icon.
  const Icon = Object.hasOwn(systemIcons, system) ? systemIcons[system] : undefined;
  // The device is an empty string when neither browser nor system is known, and its line is then
  // left out.
  const { device, place, start } = getSessionTexts(sessionModel, t);

  return (
    <View style={styles.session}>
      {Icon ? <Icon size={28} fill={accents.link} /> : null}
      <View style={styles.texts}>
        {device ? <MediumFont style={styles.device}>{device}</MediumFont> : null}
        <SmallFont style={styles.detail}>{place}</SmallFont>
        {showDateTime ? <SmallFont style={styles.detail}>{start}</SmallFont> : null}
        {children}
      </View>
    </View>
  );
}
