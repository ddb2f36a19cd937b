import { Image } from 'expo-image';
import { View } from 'react-native';
import { textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { isIOS } from '@/platform/device';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

type Props = {
  /** The value of a signature field. */
  signature: unknown;
  shortWidth?: boolean;
  bigSize?: boolean;
  /** For a frame with a colour of its own. */
  hasGround?: boolean;
};

/** Scales down the handwriting font, which is larger than the others. */
const FACE_SCALE = 1.4;

const useStyles = makeStyles(({ colors, text, isLightTheme }) => ({
  box: {
    height: 32,
    maxWidth: '100%',
    justifyContent: 'center',
    borderRadius: 4,
  },
  ground: { backgroundColor: isLightTheme ? colors.container.background : ColorsMaterialPalette.grey[525] },
  short: { width: 172, marginTop: 4 },
  big: { height: 64, marginTop: 8 },
  typed: { width: '100%', alignItems: 'center' },
  text: {
    // The slanted last letter would be cut off otherwise.
    paddingHorizontal: 5,
    fontFamily: 'SignatureHandwriting',
    fontWeight: '400',
    fontSize: text.small.size * FACE_SCALE,
    lineHeight: 32,
    letterSpacing: -0.7,
    color: colors.texts.inputText,
  },
  bigText: { fontSize: text.extraLarge.size * FACE_SCALE, lineHeight: 64 },
  image: { width: '100%', minWidth: 96, height: '100%' },
}));

/** A typed or drawn signature; if there are both, the typed one. */
export function Signature({ signature, shortWidth = false, bigSize = false, hasGround = true }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const text = textMember(signature, 'text');
  const image = textMember(signature, 'image_base64');
  // Never load a remote image: its server would learn who views the record.
  const isDrawn = image.startsWith('data:image/');
  if (!text && !isDrawn) return null;
  return (
    <View style={[styles.box, hasGround && styles.ground, shortWidth && styles.short, bigSize && styles.big]}>
      {text ? (
        <View testID={`signature-grid-text${text}`} style={styles.typed}>
          <SmallFont
            testID="signature-text"
            numberOfLines={1}
            maxFontSizeMultiplier={1}
            style={[styles.text, bigSize && styles.bigText]}
          >
            {` ${text} `}
          </SmallFont>
        </View>
      ) : (
        <Image
          testID="signature-image"
          accessible={isIOS}
          accessibilityLabel={t('field-types.signature.title')}
          source={image}
          contentFit="contain"
          style={styles.image}
        />
      )}
    </View>
  );
}
