/*
 * Edits a condition on a social network field: for "is" and "is not" the user ticks networks in a
 * sheet, otherwise they type a text. The stored value becomes a list of texts, from which the row
 * draws its networks and `useSelection` starts its draft. Ticking changes the draft, and "Done"
 * hands the whole list to `onChange`.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { asList, plainText } from '@/fields/readValue';
import { type SocialNetwork, socialNetworks } from '@/fields/socialNetworks';
import { useTranslation } from '@/i18n/useTranslation';
import { Comparisons } from '@/model/reports/Comparisons';
import { SocialNetworkPrefix } from '@/ui/socials/SocialNetworkPrefix';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { filterMap, toggleValue } from '@/utils/lists';
import { SelectInputModal } from '../../choosers/SelectInputModal';
import { TextInput } from './TextInput';
import { useSelection } from './useSelection';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

const useStyles = makeStyles(({ colors }) => ({
  choice: { flexDirection: 'row', alignItems: 'center' },
  label: { color: colors.texts.regular },
}));

/** The values of the choices are the networks' numbers, starting at 1. */
const getNetwork = (value: string): SocialNetwork | undefined => socialNetworks[Number(value) - 1];

/** Social networks, or a text to compare the user names with. */
export function SocialNetworkInput(props: ValueInputProps) {
  const { comparison } = props;
  // Unlike in `SelectInputWrapper`, these two comparisons accept several networks: the sheet gets
  // `isSingleSelect={false}` and each press toggles one entry.
  const isChoice = comparison === Comparisons.is || comparison === Comparisons.is_not;
  return isChoice ? <NetworkSelectInput {...props} /> : <TextInput {...props} />;
}

const NetworkSelectInput = observer(function NetworkSelectInput({ field, value, onChange }: ValueInputProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // A stored `['1', '3']` shows `socialNetworks[0]` and `socialNetworks[2]`. A text like `0` or
  // `abc` leads to index -1 or NaN and so to no network; the row omits it, but it remains in
  // `values` and thus in the draft.
  const values = asList(value).map(plainText);
  const { isVisible, selection, open, select, close, confirm } = useSelection(values, onChange);
  // Networks that were disabled in the field's settings are still shown here.
  const networks = filterMap(values, getNetwork);
  // The row gets undefined instead of an empty array, because an empty array is truthy and would
  // suppress the placeholder.
  return (
    <>
      <ValueRow placeholder={t('field-types.social-network.label')} onPress={open}>
        {networks.length > 0
          ? networks.map((network) => <SocialNetworkPrefix key={network} type={network} />)
          : undefined}
      </ValueRow>
      <SelectInputModal
        items={field.params.choices ?? []}
        selectedItems={selection}
        isSingleSelect={false}
        onSelectItem={(item) => select(toggleValue(selection, item))}
        isVisible={isVisible}
        onClose={close}
        onDonePress={confirm}
        checkMarkColour={adaptiveSolutionColor}
        headerText={t('filter.single-select')}
        renderItem={(choice) => {
          // A choice whose number has no known network is still listed, with its label alone.
          const network = getNetwork(choice.value);
          return (
            <View style={styles.choice}>
              {network ? <SocialNetworkPrefix type={network} /> : null}
              <MediumFont style={styles.label}>{choice.label}</MediumFont>
            </View>
          );
        }}
      />
    </>
  );
});
