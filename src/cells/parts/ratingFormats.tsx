import type { ComponentType } from 'react';
import { View } from 'react-native';
import { i18n } from '@/i18n/i18n';
import { RatingDisplayFormat } from '@/model/fields/RatingDisplayFormat';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallBoldFont } from '@/ui/theme/typography';
import { FilledStarIcon, FlagIcon, HeartIcon, SmileyIcon, ThumbsUpIcon } from './drawings';

export interface RatingSymbolProps {
  fill: string;
  isActive: boolean;
  /** The 1-based index of the symbol. */
  number: number;
}

const useStyles = makeStyles(({ colors }) => ({
  square: { width: 20, height: 20, borderRadius: 3, alignItems: 'center', justifyContent: 'center' },
  number: { color: colors.texts.regular },
  emptyRectangle: { borderWidth: 1 },
}));

function Numbers({ fill, isActive, number }: RatingSymbolProps) {
  const styles = useStyles();
  return (
    <View style={[styles.square, { backgroundColor: fill }]}>
      <SmallBoldFont
        maxFontSizeMultiplier={1}
        style={isActive ? { color: getTextColorOn(fill) } : styles.number}
      >
        {number}
      </SmallBoldFont>
    </View>
  );
}

function Rectangles({ fill, isActive }: RatingSymbolProps) {
  const styles = useStyles();
  return (
    <View
      style={[
        styles.square,
        isActive ? { backgroundColor: fill } : [styles.emptyRectangle, { borderColor: fill }],
      ]}
    />
  );
}

export const defaultFormat: ComponentType<RatingSymbolProps> = FilledStarIcon;

/** The symbol of each format. */
export const formats: Record<RatingDisplayFormat, ComponentType<RatingSymbolProps>> = {
  star: FilledStarIcon,
  heart: HeartIcon,
  smiley: SmileyIcon,
  flag: FlagIcon,
  thumb_up: ThumbsUpIcon,
  numbers: Numbers,
  rectangles: Rectangles,
};

/** The formats in the order of their picker. */
export const formatsList = Object.values(RatingDisplayFormat).map((format) => ({
  format,
  get title() {
    return i18n.t(`field-types.rating.formats.${format}`);
  },
}));
