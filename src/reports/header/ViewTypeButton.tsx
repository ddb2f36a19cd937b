/*
 * Draws the toolbar button that names the view kind, with its icon and an arrow. It keeps no
 * state: the parent passes the kind, the colour and the press handler, while icon, name and
 * whether a press is possible are looked up from the kind. For a kind marked isFixed the button is
 * disabled.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ReportView } from '@/model/reports/ReportView';
import { viewKindOf } from '@/model/reports/viewKinds';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { withAlpha } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { getViewName } from './getViewName';
import { icons } from './reportIcons';

interface Props {
  /**
   * Grid when omitted.
   */
  currentReport?: ReportView;
  activeColor: string;
  onPress: () => void;
}

/**
 * The right border, 20 after the arrow, sets this button apart from the pills that follow.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    paddingRight: 20,
    marginRight: 8,
    borderRightWidth: 1,
    borderRightColor: withAlpha(isLightTheme ? colors.border.primary : colors.main.light, 0.6),
  },
  picture: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  label: { marginHorizontal: 8, color: colors.texts.inputText },
}));

/** Shows the view kind; a press opens the list of kinds. */
export function ViewTypeButton({ currentReport = ReportView.grid, activeColor, onPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // At run time the kind may be one that the icons record does not have. Without the fallback,
  // Icon would be undefined and React could not render it.
  const Icon = icons[currentReport] ?? icons.grid;
  return (
    <Touchable
      disabled={viewKindOf(currentReport).isFixed}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.picture}>
        <Icon fill={activeColor} />
      </View>
      <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.label}>
        {t('solutions.views.kind-title', { $kind: getViewName(currentReport, t) })}
      </SmallFont>
      <ArrowDownSmallIcon fill={activeColor} />
    </Touchable>
  );
}
