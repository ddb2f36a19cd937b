/*
 * Lays out one row of the history: an optional day heading, the avatar, the sentence and, when
 * open, the details. The neighbouring entries decide about the heading and about the dashed line
 * that leads down to the next avatar. Whether the row is open is read from the set shared by the
 * whole list, and a press only reports the entry's id upwards.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { dateAgoTransformer, hasSibling } from '@/fields/dates/relativeDates';
import { useToday } from '@/fields/dates/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { Avatar } from './Avatar';
import { HistoryFieldsValues } from './HistoryFieldsValues';
import { UserInfo } from './UserInfo';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  day: { marginBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  line: { position: 'absolute', top: 0, bottom: 0, left: 18, width: 2 },
  lineColor: { color: isLightTheme ? colors.container.vanilla : colors.border.alto },
  content: { flex: 1, marginLeft: 14, marginBottom: 22 },
}));

type Props = {
  item: ActivityHistoryItemModel;
  /** The entries above and below. */
  previous?: ActivityHistoryItemModel;
  /**
   * Undefined at the ends of the list: the first entry therefore has a heading in any case, and
   * the last one has no line.
   */
  next?: ActivityHistoryItemModel;
  /** The ids of the entries whose details are shown. */
  openEntries: ReadonlySet<string>;
  onToggle: (id: string) => void;
};

/** An entry, below the day's heading if it is the first one of its day. */
export const HistorySection = observer(function HistorySection({
  item,
  previous,
  next,
  openEntries,
  onToggle,
}: Props) {
  const styles = useStyles();
  // The results of these two hooks are not used. The heading's text depends on more than the date
  // given to dateAgoTransformer, and neither the language nor the current day arrives through the
  // props.
  useTranslation();
  useToday();
  // Undefined if the actor is not a known member; Avatar and UserInfo both accept that.
  const currentMember = useStores().memberStore.membersById.get(item.actor_id);
  // Reading the set inside this observer is what redraws the row after a toggle, since the set
  // itself stays the same object.
  const isSectionVisible = openEntries.has(item.id);
  // If the first two of three entries share a day and the third has another, headings stand above
  // the first and the third, and only the first draws a line. Opened details begin with the entry
  // itself, followed by its subItems in their order.
  return (
    <View testID="history-section">
      {previous && hasSibling(previous.datetime, item.datetime) ? null : (
        <MediumBoldFont accessibilityRole="header" style={styles.day}>
          {dateAgoTransformer(item.datetime)}
        </MediumBoldFont>
      )}
      <View style={styles.row}>
        {next && hasSibling(item.datetime, next.datetime) ? (
          <View style={styles.line}>
            <Svg width={2} height="100%" aria-hidden>
              <Line
                x1={1}
                x2={1}
                y1={0}
                y2="100%"
                stroke={styles.lineColor.color}
                strokeWidth={2}
                strokeDasharray="3 2"
              />
            </Svg>
          </View>
        ) : null}
        <Avatar currentMember={currentMember} item={item} />
        <View style={styles.content}>
          <UserInfo
            item={item}
            currentMember={currentMember}
            isSectionVisible={isSectionVisible}
            onPress={() => onToggle(item.id)}
          />
          {isSectionVisible
            ? [item, ...(item.subItems ?? [])].map((entry) => (
                <HistoryFieldsValues key={entry.id} item={entry} />
              ))
            : null}
        </View>
      </View>
    </View>
  );
});
