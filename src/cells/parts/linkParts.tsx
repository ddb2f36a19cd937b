/*
 * Provides the pieces that link fields are built from: a favicon, a URL input, and two pressable
 * forms of a URL. Both pressable forms hand the plain URL to `openVerifiedUrl`, and the separator
 * is added to the visible text alone. `LinkFavicon` derives the host from its URL and falls back
 * to a globe when the favicon cannot be loaded.
 */
import { Image } from 'expo-image';
import { type ComponentProps, useState } from 'react';
import { type TextStyle, View } from 'react-native';
import { openVerifiedUrl } from '@/api/openVerifiedUrl';
import { Touchable } from '@/ui/buttons/Touchable';
import { TextInput } from '@/ui/inputs/TextInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { Urls } from '@/utils/Urls';
import { getHost } from '@/utils/validators';
import { EarthIcon } from './drawings';

const useStyles = makeStyles(({ colors }) => ({
  link: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  text: { letterSpacing: 0.2, textDecorationLine: 'underline', color: colors.texts.regular },
  favicon: { marginRight: 4 },
  input: { fontSize: 16, marginBottom: 2 },
}));

type SeparatorProps = { showsTextSeparator?: boolean; separator?: string };

/** The favicon of a site. The path of a URL stays here, because that of a shared link may open what it leads to. */
export function FaviconImage({
  host,
  size = 12,
  onError,
}: {
  /**
   * The host alone, without scheme or path, since it is sent to the favicon service.
   */
  host: string;
  size?: number;
  onError?: () => void;
}) {
  // The host is encoded because it becomes part of the request URL. `recyclingKey` makes the image
  // drop its old content when the host changes, so a reused list row does not briefly show another
  // site's icon.
  return (
    <Image
      testID="favicon-image"
      accessibilityLabel=""
      source={`${Urls.GOOGLE_FAVICONS}${encodeURIComponent(host)}`}
      recyclingKey={host}
      contentFit="contain"
      onError={onError}
      style={{ width: size, height: size }}
    />
  );
}

/** The URL input in the settings of link fields. */
export function LinkTextInput({ style, ...props }: ComponentProps<typeof TextInput>) {
  const styles = useStyles();
  // `style` is taken out of the props so that it can be merged after the base style. The caller's
  // values win without losing the rest.
  return <TextInput {...props} style={[styles.input, style]} />;
}

/** A URL as text; a press opens it. */
export function LinkTextItem({ url, showsTextSeparator, separator }: SeparatorProps & { url: string }) {
  const styles = useStyles();
  return (
    <Touchable accessibilityRole="link" onPress={() => openVerifiedUrl(url)}>
      <SmallFont numberOfLines={1} style={styles.text}>
        {showsTextSeparator ? url + separator : url}
      </SmallFont>
    </Touchable>
  );
}

type LinkFaviconProps = SeparatorProps & {
  url?: string;
  /**
   * Without a limit, a long URL wraps over several lines.
   */
  numberOfLines?: number;
  textDecoration?: TextStyle['textDecorationLine'];
  textColor?: string;
  paddingBottom?: number;
};

/** A URL with its site's favicon. */
export function LinkFavicon({
  url = Urls.KAVRO_PLENX_WEB_ADDRESS,
  numberOfLines,
  textDecoration,
  textColor,
  paddingBottom,
  showsTextSeparator,
  separator,
}: LinkFaviconProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const host = getHost(url);
  // Remembers which host failed instead of a plain yes or no. If the component later receives a
  // URL of another host, the comparison no longer matches and the new favicon gets its own
  // attempt.
  const [failedHost, setFailedHost] = useState('');
  return (
    <Touchable
      testID="link-favicon-container"
      accessibilityRole="link"
      onPress={() => openVerifiedUrl(url)}
      style={styles.link}
    >
      <View style={styles.favicon}>
        {failedHost === host ? (
          <EarthIcon size={12} fill={colors.texts.mediumGray} />
        ) : (
          <FaviconImage host={host} onError={() => setFailedHost(host)} />
        )}
      </View>
      <MediumFont
        testID="web-text"
        numberOfLines={numberOfLines}
        style={{
          flexShrink: 1,
          fontWeight: '400',
          color: textColor ?? colors.texts.inputText,
          textDecorationLine: textDecoration,
          paddingBottom,
        }}
      >
        {showsTextSeparator ? url + separator : url}
      </MediumFont>
    </Touchable>
  );
}
