/*
 * Shows the basic building blocks of the look: text styles, solution colours, icons and dividers.
 * Text styles and most icons come from objects that are looped over, with the property name as key
 * and label. Icons that are shown with particular props are taken out of that loop and written by
 * hand.
 */
import { View } from 'react-native';
import * as icons from '../icons/icons';
import { Divider, HeaderDivider, IndentedDivider, ThinDivider, VerticalDivider } from '../lists/dividers';
import {
  ExtraLargeFont,
  ExtraSmallFont,
  HeaderMixedFont,
  LargeFont,
  MediumBoldFont,
  MediumFont,
  NormalBoldFont,
  NormalFont,
  SmallBoldFont,
  SmallFont,
} from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { Example, Section } from './Section';

/**
 * Shown in this order. The shorthand property names become the sample text, so each line names its
 * own style.
 */
const texts = {
  ExtraLargeFont,
  LargeFont,
  NormalBoldFont,
  NormalFont,
  HeaderMixedFont,
  MediumBoldFont,
  MediumFont,
  SmallBoldFont,
  SmallFont,
  ExtraSmallFont,
};

/**
 * What remains in plainIcons is rendered without props. A new export of the icons module lands
 * there by itself, so one that is not a component, or that needs props, must be taken out here as
 * well.
 */
const {
  BackIcon,
  DirectionalArrowIcon,
  CloseIcon,
  PlusIcon,
  icon: _icon,
  line: _line,
  linesAndPart: _linesAndPart,
  solid: _solid,
  ...plainIcons
} = icons;

export function FoundationSection() {
  const { colors } = useTheme().currentTheme;
  // Each colour swatch is a 40 by 40 square split into two equal halves, the base shade above the
  // darker one; hidden overflow clips both to the rounded corners.
  return (
    <Section title="Foundation">
      <Example name="Text styles">
        {Object.entries(texts).map(([name, Font]) => (
          <Font key={name}>{name}: the quick brown fox</Font>
        ))}
      </Example>
      <Example name="Solution colours" isRow>
        {Object.entries(colors.solution).map(([name, { base, darker }]) => (
          <View key={name} style={{ width: 40, height: 40, borderRadius: 8, overflow: 'hidden' }}>
            <View style={{ flex: 1, backgroundColor: base.primary }} />
            <View style={{ flex: 1, backgroundColor: darker.primary }} />
          </View>
        ))}
      </Example>
      <Example name="Icons" isRow>
        {Object.entries(plainIcons).map(([name, Icon]) => (
          <View key={name} accessibilityLabel={name}>
            <Icon />
          </View>
        ))}
        <BackIcon />
        <CloseIcon />
        <CloseIcon isRounded fill={colors.icon.lightGrey} />
        <PlusIcon withBorder />
        <DirectionalArrowIcon direction="left" />
        <DirectionalArrowIcon direction="right" />
      </Example>
      <Example name="Dividers">
        <ThinDivider />
        <HeaderDivider />
        <Divider />
        <IndentedDivider />
        <VerticalDivider />
      </Example>
    </Section>
  );
}
