/*
 * Renders the rows of a category picker in which one choice holds at a time. The item keeps no
 * state: it compares its id with the one the parent passes in and reports a press through the
 * callback, so the mark moves only when the parent passes a new id. The header is plain text.
 */
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { RoundBox } from '@/ui/lists/RoundBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  id: string;
  title: string;
  /**
   * The id of the chosen category, not its title. A value that equals no row's id leaves them
   * unmarked.
   */
  selectedItem: string;
  onSelectedItem: (id: string) => void;
  /**
   * Indents the row: its left padding becomes 28 instead of 16, while the right stays at 16.
   */
  withPadding?: boolean;
}

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 16, gap: 12 },
  indented: { paddingLeft: 28 },
  title: { flex: 1, color: colors.texts.inputText },
  header: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  headerTitle: { fontWeight: '600', color: colors.texts.inputText },
}));

/** A selectable category. */
export function TemplateItem({ id, title, selectedItem, onSelectedItem, withPadding = false }: Props) {
  const styles = useStyles();
  const { main } = useTheme().currentTheme.colors;
  const isSelected = selectedItem === id;
  return (
    <Touchable
      testID={`category-${id}`}
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onSelectedItem(id)}
      style={[styles.row, withPadding && styles.indented]}
    >
      <MediumFont numberOfLines={1} style={styles.title}>
        {title}
      </MediumFont>
      <RoundBox selected={isSelected} color={main.primary} />
    </Touchable>
  );
}

/** The title above a group of categories. */
export function TemplateHeaderItem({ title }: { title: string }) {
  const styles = useStyles();
  return (
    <View testID={`category-${title}`} style={styles.header}>
      <MediumFont numberOfLines={1} style={styles.headerTitle}>
        {title}
      </MediumFont>
    </View>
  );
}
