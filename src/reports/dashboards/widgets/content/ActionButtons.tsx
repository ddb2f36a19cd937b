/*
 * Renders a row of buttons that wraps when it is full. The group sets the alignment and passes one
 * size to all buttons. Each button works out whether it has a usable link: if so, pressing opens
 * it, otherwise a message says that the action is not supported here.
 */
import { StyleSheet, View } from 'react-native';
import { isLink, openLink } from '@/api/openLink';
import type { WidgetOf } from '@/api/widgetModels';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { tell } from '@/ui/feedback/tell';
import { DuotoneIcon } from '@/ui/icons/DuotoneIcon';
import { SmallFont } from '@/ui/theme/typography';

/**
 * The type comes from the banner's model, but HeroWidget passes its own buttons to the same
 * component.
 */
type Buttons = WidgetOf<'simple-banner-widget'>['params']['action_buttons'];

const TEXT_COLOR_MAP = { light: 'white', dark: 'rgb(46, 53, 56)' } as const;
const BUTTON_PADDING_HORIZONTAL = { small: 12, medium: 15, large: 30 } as const;

/**
 * The names left, center and right are the values of a group's alignment, which picks its style by
 * name. Renaming one breaks that lookup.
 */
const styles = StyleSheet.create({
  group: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  left: { justifyContent: 'flex-start' },
  center: { justifyContent: 'center' },
  right: { justifyContent: 'flex-end' },
  button: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 9,
    borderRadius: 20,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});

/** The buttons below the text of a banner. */
export function ActionButtons({ size, alignment, items }: Buttons) {
  // Rendering nothing, rather than an empty row, keeps a parent with a gap between its children
  // from adding space below the text.
  if (items.length === 0) return null;
  return (
    <View style={[styles.group, styles[alignment]]}>
      {items.map((item, index) => (
        <ActionButton key={index} {...item} size={size} />
      ))}
    </View>
  );
}

/**
 * The default text colour applies only when the field is undefined.
 */
function ActionButton({
  label,
  background_color: backgroundColor,
  icon,
  url,
  action,
  text_color: textColor = 'light',
  size,
}: Buttons['items'][number] & Pick<Buttons, 'size'>) {
  const { t } = useTranslation();
  const color = TEXT_COLOR_MAP[textColor];
  // Stays undefined unless the action is an external link and the url is present and accepted by
  // isLink. The role for screen readers and the press handler both depend on this value, so they
  // cannot disagree.
  const address = action === 'link_to_external_url' && url && isLink(url) ? url.trim() : undefined;
  // An empty background colour becomes transparent just like a missing one, which is why || is
  // used and not a default value.
  return (
    <Touchable
      testID="action-button"
      accessibilityRole={address ? 'link' : 'button'}
      hitSlop={5}
      onPress={() =>
        address
          ? void openLink(address)
          : tell('', t('dashboard.widgets.simple-banner.action-buttons.run-script-not-supported'))
      }
      style={[
        styles.button,
        {
          backgroundColor: backgroundColor || 'transparent',
          paddingHorizontal: BUTTON_PADDING_HORIZONTAL[size],
        },
      ]}
    >
      {icon ? <DuotoneIcon name={icon} isKnownOnly size={16} color={color} secondaryOpacity={1} /> : null}
      <SmallFont style={[styles.label, { color }]}>{label}</SmallFont>
    </Touchable>
  );
}
