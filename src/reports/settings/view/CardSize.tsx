/*
 * Lets the member pick a card size by giving `SizeChooser` three choices, each drawn as a bar in a
 * tinted frame. The stored size comes from the report's `cardSizeWindow`, and a confirmed choice
 * goes back there through `changeReport`. Being an observer, it renders again when the observed
 * report changes.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { CardSizeEnum } from '@/fields/layoutSizes';
import { useTranslation } from '@/i18n/useTranslation';
import { changeWindow, useChangeReport } from '@/report-engine/useChangeReport';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SizeChooser } from './SizeChooser';

const useStyles = makeStyles(() => ({
  frame: { width: 40, height: 40, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  bar: { height: 16, borderRadius: 1 },
}));

/**
 * Keyed by the stored value, not by the option name: 'medium' becomes `CardSizeEnum.medium`, which
 * is looked up here. The widths double from 3 to 6 to 12 and stay inside the 40 wide frame.
 */
const barWidths: Record<CardSizeEnum, number> = { s: 3, m: 6, l: 12 };

/** Selects the size of the cards on boards and in the card view. */
export const CardSize = observer(function CardSize() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color, currentReport } = useCurrentSolution();
  const changeReport = useChangeReport();
  return (
    <SizeChooser
      title={t('card-size.title')}
      color={color}
      rowTestID="card-size-button"
      stored={currentReport.state?.cardSizeWindow?.size}
      standard={CardSizeEnum.small}
      onChange={(size) => changeReport(changeWindow('cardSizeWindow', () => ({ size })))}
      sizes={(['small', 'medium', 'large'] as const).map((name) => ({
        value: CardSizeEnum[name],
        name: t(`card-size.${name}`),
        picture: (
          <View style={[styles.frame, { backgroundColor: withAlpha(color, 0.08) }]}>
            <View style={[styles.bar, { width: barWidths[CardSizeEnum[name]], backgroundColor: color }]} />
          </View>
        ),
      }))}
    />
  );
});
