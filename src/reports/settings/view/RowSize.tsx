/*
 * Offers five row heights through `SizeChooser`, with the icons from `rowSizeIcons` as pictures.
 * The confirmed size is written to the report's `rowSizeWindow` together with the one it replaces.
 * `auto` is preselected while none is stored.
 */
import { observer } from 'mobx-react-lite';
import { RowSizeEnum } from '@/fields/layoutSizes';
import { useTranslation } from '@/i18n/useTranslation';
import { changeWindow, useChangeReport } from '@/report-engine/useChangeReport';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { rowSizeIcons } from '../../header/reportIcons';
import { SizeChooser } from './SizeChooser';

/**
 * Names are translation keys, translated during rendering because `t` comes from a hook. The list
 * order is the display order.
 */
const rowSizes = [
  { value: RowSizeEnum.small, name: 'row-size.small' },
  { value: RowSizeEnum.medium, name: 'row-size.medium' },
  { value: RowSizeEnum.large, name: 'row-size.large' },
  { value: RowSizeEnum.extraLarge, name: 'row-size.extra-large' },
  { value: RowSizeEnum.auto, name: 'row-size.auto' },
];

/** Selects the height of the rows of a grid. */
export const RowSize = observer(function RowSize() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor, currentReport } = useCurrentSolution();
  // With small stored, choosing large writes `{ size: large, previousSize: small }`; on a first
  // choice `previousSize` is undefined.
  const changeReport = useChangeReport();
  return (
    <SizeChooser
      title={t('toolbar.row-size')}
      color={adaptiveSolutionColor}
      rowTestID="rowTab"
      stored={currentReport.state?.rowSizeWindow?.size}
      standard={RowSizeEnum.auto}
      onChange={(size) =>
        changeReport(changeWindow('rowSizeWindow', ({ size: previousSize }) => ({ size, previousSize })))
      }
      sizes={rowSizes.map(({ value, name }) => {
        const Icon = rowSizeIcons[value];
        return { value, name: t(name), picture: <Icon size={24} fill={adaptiveSolutionColor} /> };
      })}
    />
  );
});
