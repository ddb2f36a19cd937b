/*
 * Supplies the two text pieces that the map setting screens share: a pressable row with an arrow
 * and an optional value, and a small heading above a control.
 */
import { titleCase } from '@/i18n/writing';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

interface Props {
  title: string;
  /** The current value. */
  rightLabel?: string;
  /**
   * The value is also the name of the style that draws the line, so a new side needs a style with
   * the same name. Rows without this prop get their line on top.
   */
  borderPosition?: 'top' | 'bottom';
  onPress: () => void;
}

const useStyles = makeStyles(({ colors }) => ({
  row: { paddingVertical: 16 },
  top: { borderTopWidth: 1, borderTopColor: colors.dividers.headerDivider },
  bottom: { borderBottomWidth: 1, borderBottomColor: colors.dividers.headerDivider },
  value: { marginRight: 2, color: colors.texts.gray },
}));

/** A row that opens another map setting. */
export function MapListItem({ title, rightLabel, borderPosition = 'top', onPress }: Props) {
  const styles = useStyles();
  return (
    <ActionListItem
      item={{ title, onPress }}
      renderIcon={false}
      rightComponent={
        <ArrowRight>
          {rightLabel ? <SmallFont style={styles.value}>{titleCase(rightLabel)}</SmallFont> : null}
        </ArrowRight>
      }
      style={[styles.row, styles[borderPosition]]}
    />
  );
}

/**
 * Capitals come from the style alone, so callers pass the translated text as it is and can reuse
 * it as an accessibility label.
 */
const useLabelStyles = makeStyles(({ colors }) => ({
  label: { textTransform: 'uppercase', color: colors.texts.lightGray },
}));

/** The heading of a map setting. */
export function MapListLabel({ children }: { children: string }) {
  return <SmallFont style={useLabelStyles().label}>{children}</SmallFont>;
}
