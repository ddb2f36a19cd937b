import { displayedPrecision } from '@/fields/autoNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { OptionSetting } from './OptionSetting';
import { useSetSetting } from './useSetting';

interface Props {
  standard: number;
  /** Before the sample numbers. */
  sign?: string;
  /** After the sample numbers. */
  unit?: string;
}

/** The number of decimals. A default value with other decimals would not fit any more, so it is cleared. */
export function PrecisionSetting({ standard, sign = '', unit = '' }: Props) {
  const { t } = useTranslation();
  const setSetting = useSetSetting();
  return (
    <OptionSetting
      testID="precision-touchable"
      name="precision"
      standard={standard}
      title={t('field-types.number.settings.precision')}
      listTitle={t('field-types.number.settings.modal-title')}
      options={displayedPrecision.map((label, value) => ({ value, label: sign + label + unit }))}
      onChange={() => setSetting('default_value', '')}
    />
  );
}
