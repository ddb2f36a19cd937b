/*
 * Draws the status before and after a change as pills in the colours of their choices. Label and
 * colour come from the settings recorded with the entry.
 */
import { getChoice } from '@/fields/choices';
import { plainText, statusOf } from '@/fields/readValue';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { HistoryValueProps } from './HistoryValueProps';
import { getParams, TwoSides } from './TwoSides';
import { ValueContainer, ValueText } from './ValueBlock';

const useStyles = makeStyles(() => ({ pill: { borderRadius: 4, paddingHorizontal: 8 } }));

export function StatusField({ fieldParams, ...sides }: HistoryValueProps) {
  const styles = useStyles();
  const params = getParams(fieldParams);
  return (
    <TwoSides
      {...sides}
      renderSide={(value, isPrevious) => {
        const choice = getChoice({ params }, statusOf(value));
        // A status without a choice is left out: from `low` to an unknown `gone`, just the struck
        // `Low` remains.
        if (!choice) return null;
        // The choice's colour replaces the red or green background of the box, so the line through
        // the text is what marks the previous status.
        const { label, value_color: color } = choice;
        return (
          <ValueContainer
            isPrevious={isPrevious}
            style={[styles.pill, color ? { backgroundColor: color } : null]}
          >
            <ValueText
              numberOfLines={1}
              isPrevious={isPrevious}
              color={color ? getTextColorOn(color) : undefined}
            >
              {plainText(label)}
            </ValueText>
          </ValueContainer>
        );
      }}
    />
  );
}
