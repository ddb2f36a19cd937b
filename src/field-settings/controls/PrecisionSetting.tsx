import { displayedPrecision } from '@/fields/autoNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { TextFormat } from './DisplayFormatBox';
import { OptionSetting } from './OptionSetting';
import { useSetSetting, useSetting } from './useSetting';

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
  const [precision] = useSetting('precision', standard);
  const samples = displayedPrecision.map((label) => sign + label + unit);
  return (
    <OptionSetting
      testID="precision-touchable"
      name="precision"
      standard={standard}
      title={t('field-types.number.settings.precision')}
      listTitle={t('field-types.number.settings.modal-title')}
      // Without a precision, numbers keep the decimals that they have.
      preview={
        precision === null ? <TextFormat>{`${samples[0]} – ${samples.at(-1)}`}</TextFormat> : undefined
      }
      options={samples.map((label, value) => ({ value, label }))}
      onChange={() => setSetting('default_value', '')}
    />
  );
}
