/*
 * Puts the sections on one scrolling page, under a header with a control for the colour scheme.
 * The sections are plain components without props, rendered in the order of their list, and
 * children passed in follow after them. The scheme lives in the theme and not here: the control
 * reads it from the theme and reports a choice back, which then restyles the page and the sections
 * that use theme colours.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { StyledSegmentControl } from '../inputs/StyledSegmentControl';
import { makeStyles } from '../theme/makeStyles';
import { ExtraLargeFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { ChecklistSection } from './ChecklistSection';
import { ChoiceSection } from './ChoiceSection';
import { ControlSection } from './ControlSection';
import { DateSection } from './DateSection';
import { DisplaySection } from './DisplaySection';
import { DocumentSection } from './DocumentSection';
import { FileSection } from './FileSection';
import { FormSection } from './FormSection';
import { FoundationSection } from './FoundationSection';
import { ListSection } from './ListSection';
import { RichTextSection } from './RichTextSection';
import { SheetSection } from './SheetSection';

/** Add a section here for every group of shared components. */
const sections = [
  FoundationSection,
  ControlSection,
  FormSection,
  DateSection,
  ChoiceSection,
  ListSection,
  SheetSection,
  DisplaySection,
  FileSection,
  DocumentSection,
  RichTextSection,
  ChecklistSection,
];

/**
 * The order matters: the control below takes index 0 for the light theme and 1 for any other. The
 * strings are also what setScheme receives, so they must be scheme names that it accepts.
 */
const schemes = ['light', 'dark'];

/**
 * The content fills narrow screens and is centred at 720 on wider ones, where the padding of 16 on
 * both sides leaves 688 for the sections.
 */
const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  content: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 16, paddingBottom: 64 },
  header: { gap: 16 },
}));

/**
 * A showcase of all shared components in their states, for development and the browser tests; other folders
 * add sections.
 */
export function Gallery({ children }: { children?: ReactNode }) {
  const styles = useStyles();
  // No copy of the scheme is kept in local state, so the control also follows a change made
  // elsewhere.
  const { currentTheme, setScheme } = useTheme();
  // The "gallery" test ID marks the whole page; the sections have longer IDs that begin with the
  // same word.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} testID="gallery">
      <View style={styles.header}>
        <ExtraLargeFont accessibilityRole="header">Components</ExtraLargeFont>
        <StyledSegmentControl
          accessibilityLabel="Theme"
          values={schemes}
          selectedIndex={currentTheme.isLightTheme ? 0 : 1}
          onValueChange={setScheme}
        />
      </View>
      {sections.map((Part) => (
        <Part key={Part.name} />
      ))}
      {children}
    </ScrollView>
  );
}
