/*
 * Draws the old and the new items of a checklist, each with a circle or a checkmark and a short
 * label. The label is taken from the item's rich text by exporting it to HTML, parsing that and
 * reading the start of the first paragraph.
 */
import { DomUtils } from 'htmlparser2';
import { View } from 'react-native';
import { asList, memberOf } from '@/fields/readValue';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { parseHtml } from '@/platform/rich-text/parseHtml';
import { CircleCheckmarkIcon, icon, line } from '@/ui/icons/icons';
import { getHtml } from '@/ui/kavro-doc/exportHtml';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { HistoryValueProps } from './HistoryValueProps';
import { ChangedItems } from './ListDifference';
import { ValueText } from './ValueBlock';

const CircleIcon = icon('CircleIcon', line('M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18z'));

const useStyles = makeStyles(() => ({
  item: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { flexShrink: 1 },
}));

/** The text at the beginning of the item's first paragraph, up to the first formatted word. */
export function getItemLabel(item: unknown): string {
  const content = memberOf(item, 'content') as Partial<KavroDocValue> | undefined;
  const { children } = parseHtml(getHtml(content));
  // The search goes into nested elements and stops at the first paragraph.
  const [paragraph] = DomUtils.getElementsByTagName('p', children, true, 1);
  // Only the first child node counts: "Buy <b>milk</b> today" gives "Buy". Without a paragraph the
  // first top-level node is used, and empty content gives an empty label.
  const [first] = paragraph?.children ?? children;
  return first ? DomUtils.textContent(first).trim() : '';
}

/**
 * Used for both sides, so the old and the new value are read in the same way.
 */
function getItems(value: unknown) {
  return asList(memberOf(value, 'items'));
}

/** Shows both checklists completely, so that a ticked item is found at its place. */
export function CheckListField({ prevValue, currentValue, fieldLabel }: HistoryValueProps) {
  const styles = useStyles();
  return (
    <ChangedItems
      fieldLabel={fieldLabel}
      removed={getItems(prevValue)}
      added={getItems(currentValue)}
      renderItem={(item, isPrevious) => {
        // Only the boolean true counts as ticked; a missing or other value gets the empty circle.
        const Icon = memberOf(item, 'completed') === true ? CircleCheckmarkIcon : CircleIcon;
        return (
          <View style={styles.item}>
            <Icon size={16} />
            <ValueText isPrevious={isPrevious} style={styles.label}>
              {getItemLabel(item)}
            </ValueText>
          </View>
        );
      }}
    />
  );
}
