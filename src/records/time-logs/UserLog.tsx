import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, LayoutAnimation, Pressable, View } from 'react-native';
import { getFormatTimeByDuration } from '@/fields/dates/durations';
import { dateFormat } from '@/fields/dates/getDateFormat';
import { utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { getUserDuration } from '@/fields/timeLogTotals';
import { useTranslation } from '@/i18n/useTranslation';
import type { TimeLogModel } from '@/model/fields/TimeLogModel';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { aroundButtons } from '@/ui/buttons/aroundButtons';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { LogMember } from './LogMember';
import { NoteTooltip } from './NoteTooltip';
import { getFormatTime, sortByDay } from './timeLogs';

type Props = {
  memberId: string;
  logs: readonly TimeLogModel[];
  /** Limits the width of the notes. */
  modalWidth: number;
  onEdit: (log: TimeLogModel) => void;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  band: { marginBottom: 10, paddingVertical: 8, paddingHorizontal: 10, borderRadius: 8 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 12 },
  member: { flex: 1, alignItems: 'flex-start' },
  total: { fontWeight: '400' },
  log: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingLeft: 34,
    paddingRight: 24,
    gap: 12,
  },
  pressed: { opacity: 0.6 },
  day: { flex: 1 },
  text: { fontWeight: '400', color: isLightTheme ? colors.texts.darkBlue : colors.main.light },
}));

/** The logs of one member, initially collapsed. */
export const UserLog = observer(function UserLog({ memberId, logs, modalWidth, onEdit }: Props) {
  const styles = useStyles();
  useTranslation();
  const { currentMemberId } = useStores().memberStore;
  const { canEditSolution } = useWorkspacePermissions().permissions;
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const [isExpanded, setIsExpanded] = useState(false);
  const canEdit = canEditSolution || memberId === currentMemberId;

  return (
    <View style={[styles.band, { backgroundColor: withAlpha(color, 0.1) }]}>
      <Touchable
        testID={`time-logs-${memberId}`}
        aria-expanded={isExpanded}
        onPress={() => {
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          setIsExpanded(!isExpanded);
        }}
        style={styles.header}
      >
        <View style={styles.member}>
          <LogMember memberId={memberId} hasContainerBorder />
        </View>
        <MediumFont style={styles.total}>{getFormatTimeByDuration(getUserDuration(logs))}</MediumFont>
        <TurningArrow isUp={isExpanded} color={color} />
      </Touchable>
      {isExpanded ? (
        <GrowingRows>
          {sortByDay(logs).map((log, index) => (
            <Pressable
              key={index}
              testID="time-log"
              // The note has its own button, which must not be nested inside another one.
              accessibilityRole={canEdit && !log.note ? 'button' : undefined}
              {...(log.note && aroundButtons)}
              disabled={!canEdit}
              onPress={() => onEdit(log)}
              style={({ pressed }) => [styles.log, pressed && styles.pressed]}
            >
              <SmallFont style={[styles.text, styles.day]}>
                {dateFormat(utcStringIntoZonedDate(log.date_time), 'dd MMM')}
              </SmallFont>
              {log.note ? <NoteTooltip note={log.note} modalWidth={modalWidth} /> : null}
              <SmallFont style={styles.text}>{getFormatTime(log)}</SmallFont>
            </Pressable>
          ))}
        </GrowingRows>
      ) : null}
    </View>
  );
});

function TurningArrow({ isUp, color }: { isUp: boolean; color: string }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(turn, { toValue: isUp ? 1 : 0, duration: 300, useNativeDriver }).start();
  }, [turn, isUp]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <ArrowDownSmallIcon fill={color} />
    </Animated.View>
  );
}
