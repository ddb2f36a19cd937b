/*
 * Draws the header of one group in My Work: an arrow, the title and the number of items. What the
 * group string means depends on the grouping: a key for dates and priorities, a status, or the id
 * of a solution. Title and colour are therefore both derived from the pair of grouping and group.
 * The component keeps no state of its own; its parent passes in whether the group is expanded and
 * handles the press.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import { MyWorkItemKey } from '@/model/inbox/MyWorkItemKey';
import { MyWorkStatus } from '@/model/inbox/MyWorkStatus';
import { PriorityGroup } from '@/model/inbox/PriorityGroup';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { Badge } from '@/ui/feedback/Badge';
import { FAIcon } from '@/ui/icons/FAIcon';
import { AngleDownIcon } from '@/ui/icons/icons';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { lookUp } from '@/utils/lookUp';
import { NO_SOLUTION, NO_STATUS } from './arrangeWork';
import { dateColor, flagColor } from './workLooks';

/**
 * The arrow points down for an expanded group; a quarter turn to the left makes it point right for
 * a collapsed one.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    outlineOffset: -2,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: isLightTheme ? colors.dividers.bottomBarDivider : colors.dividers.headerDivider,
  },
  turned: { transform: [{ rotate: '-90deg' }] },
  title: { flexShrink: 1, color: colors.texts.inputText },
}));

/** The colour of a group's count; undefined for a neutral one. */
function getGroupColor(groupBy: MyWorkHeaderTypes | null, group: string): string | undefined {
  if (groupBy === MyWorkHeaderTypes.dueDate && group !== MyWorkItemKey.noDueDate) {
    return dateColor[group as MyWorkItemKey];
  }
  // The groups without a priority or a due date are sorted out before the lookup. The type in the
  // cast shows that flagColor is not indexed with "no-priority".
  if (groupBy === MyWorkHeaderTypes.priority && group !== PriorityGroup.noPriority) {
    return flagColor[group as Exclude<PriorityGroup, 'no-priority'>];
  }
  return undefined;
}

/** The statuses of tasks, comments and checklist items; those of records have the names of their choices. */
const statusKeys = {
  [NO_STATUS]: 'my-work.groupByStatus.no-status',
  [MyWorkStatus.open]: 'my-work.status.open',
  [MyWorkStatus.resolved]: 'my-work.status.resolved',
};

/** The translation key of groups that are not named by a value of the items. */
function getTitleKey(groupBy: MyWorkHeaderTypes | null, group: string): string | undefined {
  switch (groupBy) {
    case MyWorkHeaderTypes.priority:
      // The group becomes the last segment of the key, so each priority group needs a text under
      // this path. The same holds for the two date groupings below.
      return `my-work.groupByPriority.${group}`;
    case MyWorkHeaderTypes.dueDate:
      return `my-work.groupByDueDate.${group}`;
    case MyWorkHeaderTypes.resolvedDate:
      return `my-work.groupByResolvedDate.${group}`;
    case MyWorkHeaderTypes.status:
      // Statuses that come from the choices of records are not in the table. They give undefined,
      // and the header then shows the group's own name.
      return lookUp(statusKeys, group);
    default:
      // Reached when grouping by solution and when there is no grouping.
      return group === NO_SOLUTION ? 'my-work.groupByRelatesTo.no-relates' : undefined;
  }
}

interface Props {
  groupBy: MyWorkHeaderTypes | null;
  /**
   * The raw value that the items were grouped by, not a text for display.
   */
  group: string;
  count: number;
  isExpanded: boolean;
  onPress: () => void;
}

/** Expands or collapses a group. */
export const SectionHeader = observer(function SectionHeader({
  groupBy,
  group,
  count,
  isExpanded,
  onPress,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { solutionsById } = useStores().solutionListStore;
  // Solutions are looked up for this one grouping, so that a status or a date key is not taken for
  // an id.
  const solution = groupBy === MyWorkHeaderTypes.relatesTo ? solutionsById.get(group) : undefined;
  // The title is the name of the solution, else the translated key, else the group itself. Names
  // of solutions stay as they are, but the other two pass through titleCase: in English a choice
  // "in progress" is shown as "In Progress".
  const titleKey = getTitleKey(groupBy, group);
  // With a group colour, the badge chooses its own text colour. A neutral badge gets the normal
  // text colour on a tint of 10 percent, dark in the light theme and light in the dark one.
  const color = getGroupColor(groupBy, group);
  return (
    <Touchable testID="my-work-section" aria-expanded={isExpanded} onPress={onPress} style={styles.row}>
      <View style={!isExpanded && styles.turned}>
        <AngleDownIcon size={14} fill={colors.texts.inputText} />
      </View>
      {solution ? (
        <FAIcon
          iconName={solution.logo_icon}
          iconColor={solution.logo_color}
          iconSize={14}
          containerSize={24}
          borderRadius={4}
        />
      ) : null}
      <MediumBoldFont numberOfLines={1} style={styles.title}>
        {solution?.name ?? titleCase(titleKey ? t(titleKey) : group)}
      </MediumBoldFont>
      <Badge
        value={count}
        color={color ? undefined : colors.texts.inputText}
        backgroundColor={color ?? withAlpha(isLightTheme ? colors.main.dark : colors.main.light, 0.1)}
      />
    </Touchable>
  );
});
