import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { pressedState } from '../buttons/pressedState';
import { Touchable } from '../buttons/Touchable';
import { withAlpha } from '../theme/colors';
import { COMPACT_FONT_SCALE, FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';

export const TitleSize = { small: 0, medium: 1 } as const;
export type TitleSize = (typeof TitleSize)[keyof typeof TitleSize];

/** The length of "Sep 30, 2026" plus some room for other languages. */
const LONGEST_DAY = 15;

type Props = {
  title: string;
  titleSize?: TitleSize;
  text: string;
  placeholder?: string;
  /** The picker below edits this end. */
  isActive: boolean;
  onSelect: () => void;
};

const useStyles = makeStyles(({ colors }) => ({
  box: { flex: 1, minHeight: 74 },
  title: { marginBottom: 6, fontWeight: '500', color: colors.texts.labelGray },
  halo: { margin: -2, borderWidth: 2, borderRadius: 10, borderColor: 'transparent' },
  field: {
    minHeight: 42,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.border.alto,
  },
  text: { fontWeight: '400' },
  // A date with a time needs both lines on narrow phones.
  longText: { fontSize: FontSize.S, lineHeight: 17 },
  empty: { color: colors.texts.labelGray, opacity: 0.75 },
}));

/** Allows a line break before the time, but not inside it. */
function keepTimeTogether(text: string): string {
  return text.replace(/(?<=, )[^,]+$/, (time) => time.replaceAll(' ', '\u00A0'));
}

/** One end of a date range. */
export const DateRangeBox = observer(function DateRangeBox({
  title,
  titleSize = TitleSize.medium,
  text,
  placeholder,
  isActive,
  onSelect,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color, solutionTextColor } = useAdaptiveSolutionColor();
  const fontSize = titleSize === TitleSize.small ? FontSize.S : FontSize.M;
  return (
    <Touchable {...pressedState(isActive)} onPress={onSelect} style={styles.box}>
      <MediumFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        numberOfLines={1}
        style={[styles.title, { fontSize }, isActive && { color: solutionTextColor }]}
      >
        {title}
      </MediumFont>
      <View style={[styles.halo, isActive && { borderColor: withAlpha(color, 0.3) }]}>
        <View style={[styles.field, isActive && { borderColor: color }]}>
          <MediumFont
            maxFontSizeMultiplier={COMPACT_FONT_SCALE}
            numberOfLines={2}
            style={[styles.text, text.length > LONGEST_DAY && styles.longText, !text && styles.empty]}
          >
            {keepTimeTogether(text) || placeholder || t('record.placeholders.none')}
          </MediumFont>
        </View>
      </View>
    </Touchable>
  );
});
