/*
 * Draws three cards of placeholder bars in the layout of a template card. The card styles come
 * from the hook that SolutionTemplateItem exports, so a change to them shows here too, and the
 * local styles add the sizes of the bars.
 */
import { StyleSheet, View } from 'react-native';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { ThinDivider } from '@/ui/lists/dividers';
import { useTemplateCardStyles } from './SolutionTemplateItem';

/** Placeholder cards while the templates load. */
export function TemplateSkeleton() {
  const card = useTemplateCardStyles();
  return (
    <View style={styles.list}>
      {[1, 2, 3].map((number) => (
        <View key={number} style={[card.card, styles.card]}>
          <View style={card.top}>
            <View style={styles.icon}>
              <RectangleSkeleton count={1} height={52} borderRadius={10} marginBottom={0} />
            </View>
            <View style={card.texts}>
              <RectangleSkeleton count={1} width="50%" height={18} marginBottom={10} />
              <RectangleSkeleton count={2} height={12} marginBottom={8} />
            </View>
          </View>
          <ThinDivider style={card.divider} />
          <View style={[card.action, styles.action]}>
            <RectangleSkeleton count={1} height={18} marginBottom={0} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Where an array combines both, these come after the shared styles and win: flex: 0 replaces a
 * flex value of the shared card.
 */
const styles = StyleSheet.create({
  list: { padding: 16, gap: 12 },
  card: { flex: 0 },
  icon: { width: 52 },
  action: { width: 130 },
});
