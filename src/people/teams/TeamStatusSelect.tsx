/*
 * Shows a team's status as a coloured pill and lets the user choose another one in a sheet. The
 * sheet draws a row per entry of TeamStatuses, each with the same pill that can be used on its own
 * elsewhere. It keeps no choice itself: the current status comes in through the props, and a press
 * reports the new one and closes the sheet.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { TeamStatuses } from '@/model/people/TeamModel';
import { RoundBox } from '@/ui/lists/RoundBox';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * The pill is only as wide as its text instead of stretching across its parent. The growing box
 * around it in a row fills the free space and so pushes the round box to the end.
 */
const useStyles = makeStyles(() => ({
  pill: { alignSelf: 'flex-start', paddingVertical: 4, paddingHorizontal: 12, borderRadius: 16 },
  grow: { flex: 1 },
}));

/**
 * Anything but active is drawn in the error colour and labelled inactive, so a further status
 * would need its own case here. The text colour is derived from the background to suit either one.
 */
export function StatusPill({ status }: { status: TeamStatuses }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { main } = useTheme().currentTheme.colors;
  const isActive = status === TeamStatuses.active;
  const backgroundColor = isActive ? main.success : main.error;
  return (
    <View style={[styles.pill, { backgroundColor }]}>
      <SmallFont style={{ color: getTextColorOn(backgroundColor) }}>
        {t(isActive ? 'member-directory.active' : 'member-directory.inactive')}
      </SmallFont>
    </View>
  );
}

type Props = {
  isVisible: boolean;
  onClose: () => void;
  status: TeamStatuses;
  onChange: (status: TeamStatuses) => void;
};

/**
 * An entry's name goes into the translation key and the test id, while its value is compared with
 * the status and reported. A new status therefore needs a text under member-directory with exactly
 * its name.
 */
export const TeamStatusSelect = observer(function TeamStatusSelect({
  isVisible,
  onClose,
  status,
  onChange,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  return (
    <ChoiceSheet
      isVisible={isVisible}
      onClose={onClose}
      title={t('member-directory.select-status')}
      headerColor={color}
      header={{ hasTopBar: true }}
      isFullHeight={false}
      tabletHeight="fit"
    >
      {Object.entries(TeamStatuses).map(([name, value]) => (
        <ChoiceRow
          key={value}
          testID={`team-status-${name}`}
          title={t(`member-directory.${name}`)}
          isSelected={value === status}
          color={color}
          onPress={() => {
            // Also runs for the status that is already selected, so onChange can receive an
            // unchanged value.
            onChange(value);
            onClose();
          }}
        >
          <View style={styles.grow}>
            <StatusPill status={value} />
          </View>
          <RoundBox selected={value === status} color={color} />
        </ChoiceRow>
      ))}
    </ChoiceSheet>
  );
});
