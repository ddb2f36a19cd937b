import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { Pressable, View } from 'react-native';
import type { FieldModel } from '@/model/fields/FieldModel';
import { endsSession } from '@/navigation/endsSession';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { SelectDisplayFormat } from '@/ui/choices/selectVocabulary';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { RoundBox } from '@/ui/lists/RoundBox';
import { SquareBox } from '@/ui/lists/SquareBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { readableColor } from '@/ui/theme/readableColor';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { AddNewSelect } from './AddNewSelect';

type Props = {
  field: FieldModel;
  editable: boolean;
  isSelected: (value: string) => boolean;
  onPress: (value: string) => void;
  /** "radio" for a single choice, "checkbox" for several. */
  mark: 'radio' | 'checkbox';
};

const useStyles = makeStyles(({ colors }) => ({
  choice: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 12 },
  pressed: { opacity: 0.6 },
  label: { flexShrink: 1, fontWeight: '400', color: colors.texts.inputText },
}));

/** All choices of a select field as radio buttons or check boxes. */
export const ChoiceMarks = observer(function ChoiceMarks(props: Props) {
  const { field, editable, isSelected, onPress, mark } = props;
  const styles = useStyles();
  const { currentApplication } = useRecordModalData();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const { choices = [], display_format: displayFormat, new_choices_allowed: canAdd } = field.params;
  const Mark = mark === 'radio' ? RoundBox : SquareBox;
  const finishNewChoice = useRef<() => Promise<void> | undefined>(null);
  const navigation = useNavigation();
  // On phones, and with a browser's back button, the form closes while its input still has the focus.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (!endsSession(data.action)) void finishNewChoice.current?.();
      }),
    [navigation],
  );
  const isTextColored = displayFormat === SelectDisplayFormat.textOnly;

  return (
    <View role={mark === 'radio' ? 'radiogroup' : 'group'} aria-label={field.label}>
      <GrowingRows>
        {choices.map((choice) => (
          <Pressable
            key={choice.value}
            accessibilityRole={mark}
            aria-checked={isSelected(choice.value)}
            disabled={!editable}
            onPress={() => onPress(choice.value)}
            style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
          >
            <Mark selected={isSelected(choice.value)} color={adaptiveSolutionColor} />
            <MediumFont
              style={[
                styles.label,
                isTextColored && choice.value_color
                  ? { color: readableColor(choice.value_color, theme) }
                  : null,
              ]}
            >
              {choice.label}
            </MediumFont>
          </Pressable>
        ))}
      </GrowingRows>
      {editable && canAdd ? (
        <AddNewSelect
          field={field}
          currentApplication={currentApplication}
          displayFormat={displayFormat}
          choices={choices}
          finishRef={finishNewChoice}
        />
      ) : null}
    </View>
  );
});
