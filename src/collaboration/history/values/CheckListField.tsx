import { DomUtils, parseDocument } from 'htmlparser2';
import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { asList, memberOf, textMember } from '@/fields/readValue';
import { CircleCheckmarkIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import type { HistoryValueProps } from './HistoryValueProps';
import { ChangedItems } from './ListDifference';
import { ValueText } from './ValueBlock';

const SIZE = 16;

const useStyles = makeStyles(() => ({
  item: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { flexShrink: 1 },
}));

/** The text at the beginning of the item's first paragraph, up to the first formatted word. */
export function getItemLabel(item: unknown): string {
  const content = memberOf(item, 'content');
  const { children } = parseDocument(textMember(content, 'html'));
  const [paragraph] = DomUtils.getElementsByTagName('p', children, true, 1);
  const [first] = paragraph?.children ?? children;
  return first ? DomUtils.textContent(first).trim() : '';
}

function getItems(value: unknown) {
  return asList(memberOf(value, 'items'));
}

/** Shows both checklists completely, so that a ticked item is found at its place. */
export function CheckListField({ prevValue, currentValue, fieldLabel }: HistoryValueProps) {
  const styles = useStyles();
  const { regular } = useTheme().currentTheme.colors.texts;
  return (
    <ChangedItems
      fieldLabel={fieldLabel}
      removed={getItems(prevValue)}
      added={getItems(currentValue)}
      renderItem={(item, isPrevious) => (
        <View style={styles.item}>
          {memberOf(item, 'completed') === true ? (
            <CircleCheckmarkIcon size={SIZE} fill={regular} />
          ) : (
            <Svg width={SIZE} height={SIZE} viewBox="0 0 24 24" aria-hidden>
              <Circle cx={12} cy={12} r={9} stroke={regular} strokeWidth={2} fill="none" />
            </Svg>
          )}
          <ValueText isPrevious={isPrevious} style={styles.label}>
            {getItemLabel(item)}
          </ValueText>
        </View>
      )}
    />
  );
}
