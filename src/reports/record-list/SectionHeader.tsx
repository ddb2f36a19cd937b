/*
 * Draws the header line of one section, with its heading and a pill that counts its records, as a
 * single touchable. It keeps no state of its own: a press hands the section and the opposite of
 * its current state to `onSectionPress`, and the header looks different only when it receives a
 * changed section.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThinDivider } from '@/ui/lists/dividers';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import type { RecordSection } from './calendarGroupSections';
import { GroupHeading } from './GroupHeading';

interface Props {
  section: RecordSection;
  /** Called with the next state of the section. */
  onSectionPress: (section: RecordSection, isOpen: boolean) => void;
}

/**
 * Serves as the height and the minimum width of the counter, with half of it as the radius: a
 * short number sits in a circle, a longer one widens it to a pill.
 */
const COUNTER_SIZE = 20;

const useStyles = makeStyles(({ colors }) => ({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingRight: 16 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', minWidth: 0, marginRight: 8 },
  counter: {
    minWidth: COUNTER_SIZE,
    height: COUNTER_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: COUNTER_SIZE / 2,
    backgroundColor: colors.container.pillBackground,
  },
}));

/** The header of a section in a record listing; a press expands or collapses it. */
export const SectionHeader = memo(function SectionHeader({ section, onSectionPress }: Props) {
  const styles = useStyles();
  // `collapsed` is true for an expanded section, so it is renamed without being negated. Negating
  // it would turn the arrow, `aria-expanded` and the next state the wrong way round.
  const { collapsed: isOpen, count, field, index, recordId, title, value } = section;
  // The divider sits above a header, and the first section has none.
  return (
    <>
      {index > 0 ? <ThinDivider testID="records-section-divider" /> : null}
      <Touchable
        testID="records-section-button"
        aria-expanded={isOpen}
        onPress={() => onSectionPress(section, !isOpen)}
        style={styles.line}
      >
        <View style={styles.title}>
          <GroupHeading isOpen={isOpen} field={field} title={title} value={value} recordId={recordId} />
        </View>
        <View style={styles.counter}>
          <ExtraSmallFont testID="records-section-title-counter" maxFontSizeMultiplier={COMPACT_FONT_SCALE}>
            {count}
          </ExtraSmallFont>
        </View>
      </Touchable>
    </>
  );
});
