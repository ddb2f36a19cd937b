/*
 * Renders one section of a record form as a card, with an optional header that toggles its fields.
 * Whether it is open lives in local state together with the shouldOpenSection value that the state
 * was last based on. A tap changes only the open flag, while a change of the prop replaces it
 * during render, so the parent can expand or collapse the card without losing taps made in
 * between. The visible fields are cut to drawnCount and each is handed to RecordItem.
 */
import { observer } from 'mobx-react-lite';
import { Fragment, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { LayoutSection } from '@/model/solutions/StructureLayout';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon, MoreIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { RecordItem } from './RecordItem';

type Props = {
  section: LayoutSection;
  fields: readonly FieldModel[];
  /** How many of them to render so far. */
  drawnCount?: number;
  recordId: string;
  /** Fields outside of sections have no header and are always visible. */
  collapsable: boolean;
  /**
   * Acts on the card when it changes, not as a constant override: a user can close a section while
   * this stays true.
   */
  shouldOpenSection: boolean;
  /** Opens the section's menu. */
  onMore?: () => void;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  card: {
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingRight: 16 },
  toggle: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingLeft: 16, gap: 12 },
  closedArrow: { transform: [{ rotate: '-90deg' }] },
  title: { flexShrink: 1 },
  line: {
    height: 1,
    marginLeft: 16,
    opacity: 0.6,
    backgroundColor: isLightTheme ? colors.dividers.bottomBarDivider : colors.dividers.headerDivider,
  },
}));

export const CollapsibleItem = observer(function CollapsibleItem({
  section,
  fields,
  drawnCount,
  recordId,
  collapsable,
  shouldOpenSection,
  onMore,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { canEditSolution } = useWorkspacePermissions().permissions;
  // Remembers the prop beside the flag. After a tap on an open section the state is { isOpen:
  // false, shouldOpenSection: true }; the prop is still true on the next render, so the section
  // stays closed until the prop goes to false and back to true.
  const [open, setOpen] = useState({ isOpen: shouldOpenSection, shouldOpenSection });
  let { isOpen } = open;
  // Updating during render avoids showing a frame with the outdated state. The condition is needed
  // to end the repetition: the new state holds the current prop, so the next pass skips this
  // block.
  if (open.shouldOpenSection !== shouldOpenSection) {
    isOpen = shouldOpenSection;
    setOpen({ isOpen, shouldOpenSection });
  }

  // A collapsable section without fields still renders its header, which keeps its menu reachable.
  if (!collapsable && fields.length === 0) return null;
  // Closing unmounts the RecordItem elements, so values must not live in their local state.
  const areFieldsShown = isOpen || !collapsable;
  return (
    <View testID={`section-${section.slug}`} style={styles.card}>
      {collapsable ? (
        <View style={styles.header}>
          <Touchable
            aria-expanded={isOpen}
            onPress={() => setOpen({ isOpen: !isOpen, shouldOpenSection })}
            style={styles.toggle}
          >
            <View style={!isOpen && styles.closedArrow}>
              <ArrowDownSmallIcon fill={colors.icon.regentGray} />
            </View>
            <MediumBoldFont numberOfLines={2} style={styles.title}>
              {section.title}
            </MediumBoldFont>
          </Touchable>
          {onMore && canEditSolution ? (
            <Touchable
              accessibilityLabel={`${t('accessibility.more')}: ${section.title}`}
              hitSlop={12}
              onPress={onMore}
            >
              <MoreIcon fill={colors.icon.regentGray} />
            </Touchable>
          ) : null}
        </View>
      ) : null}
      {areFieldsShown
        ? fields.slice(0, drawnCount).map((field, index) => (
            <Fragment key={field.slug}>
              {index > 0 || collapsable ? <View style={styles.line} /> : null}
              <RecordItem field={field} recordId={recordId} />
            </Fragment>
          ))
        : null}
    </View>
  );
});
