import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { ChooserRow } from '../choosers/ChooserRow';
import { SettingsEditor } from '../SettingsEditor';

interface Props<Size> {
  title: string;
  sizes: readonly { value: Size; name: string; picture: ReactNode }[];
  current: Size;
  rowTestID: string;
  onChange: (size: Size) => void;
}

const useStyles = makeStyles(({ colors }) => ({
  list: { paddingHorizontal: 32, paddingTop: 16, paddingBottom: 32, gap: 8 },
  name: { marginLeft: 12, color: colors.texts.regular },
}));

/** Selects how large records are drawn; `Done` saves a changed size. */
function Chooser<Size extends string>({ title, sizes, current, rowTestID, onChange }: Props<Size>) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [chosen, setChosen] = useState(current);
  return (
    <SettingsEditor
      title={title}
      onDone={() => {
        if (chosen !== current) onChange(chosen);
      }}
    >
      <ScrollView role="radiogroup" contentContainerStyle={styles.list}>
        {sizes.map(({ value, name, picture }) => (
          <ChooserRow
            key={value}
            testID={rowTestID}
            label={name}
            isSingleSelect
            isSelected={value === chosen}
            color={adaptiveSolutionColor}
            onPress={() => setChosen(value)}
          >
            {picture}
            <MediumFont style={styles.name}>{name}</MediumFont>
          </ChooserRow>
        ))}
      </ScrollView>
    </SettingsEditor>
  );
}

export const SizeChooser = observer(Chooser) as typeof Chooser;
