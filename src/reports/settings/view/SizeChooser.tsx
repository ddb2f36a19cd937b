/*
 * Shows one radio row per size inside a `SettingsEditor` and keeps the selection local until Done.
 * A press changes just `chosen`; `onDone` then either returns at once or hands the size to the
 * caller's `onChange`, whose promise goes back to the editor. Callers supply the texts, pictures
 * and storage, so the same editor serves cards and rows.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import { useIsUntouched } from '@/report-engine/useChangeReport';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { ChooserRow } from '../choosers/ChooserRow';
import { SettingsEditor } from '../SettingsEditor';

interface Props<Size> {
  title: string;
  color: string;
  sizes: readonly { value: Size; name: string; picture: ReactNode }[];
  /** Undefined while nobody has chosen a size. */
  stored: Size | undefined;
  /** The size that is selected then. */
  standard: Size;
  rowTestID: string;
  /** Rejects when the size cannot be saved. */
  onChange: (size: Size) => Promise<void>;
}

const useStyles = makeStyles(({ colors }) => ({
  list: { paddingHorizontal: 32, paddingTop: 16, paddingBottom: 32, gap: 8 },
  name: { marginLeft: 12, color: colors.texts.regular },
}));

/** Selects how large records are drawn; `Done` saves a changed size. */
export function SizeChooser<Size extends string>({
  title,
  color,
  sizes,
  stored,
  standard,
  rowTestID,
  onChange,
}: Props<Size>) {
  const styles = useStyles();
  const isUntouched = useIsUntouched();
  // Holds the size from the first render: `useState` ignores later values of `stored`, so a change
  // arriving from elsewhere does not move the starting point of this edit.
  const [opened] = useState(stored);
  // With nothing stored and small as standard, small starts selected and `hasChanges` is false;
  // pressing medium makes it true, pressing small again makes it false.
  const [chosen, setChosen] = useState(opened ?? standard);
  return (
    <SettingsEditor
      title={title}
      hasChanges={chosen !== (opened ?? standard)}
      onDone={() => (isUntouched(chosen, opened) ? undefined : onChange(chosen))}
    >
      <ScrollView role="radiogroup" contentContainerStyle={styles.list}>
        {sizes.map(({ value, name, picture }) => (
          <ChooserRow
            key={value}
            testID={rowTestID}
            label={name}
            isSingleSelect
            isSelected={value === chosen}
            color={color}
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
