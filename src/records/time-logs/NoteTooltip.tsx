import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { ToolTipWrapper } from '@/ui/feedback/ToolTipWrapper';
import { icon, line } from '@/ui/icons/icons';
import { namedDrawing } from '@/ui/icons/namedDrawing';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

const NoteIcon = icon('NoteIcon', line('M5 3.5h14v17H5zM8.5 8h7M8.5 12h7M8.5 16h4', 1.8), 18);

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  content: { alignSelf: 'stretch', gap: 8 },
  title: { color: colors.texts.gray },
  mark: { padding: 4, opacity: isLightTheme ? 0.3 : 0.6 },
}));

/** The icon of a log's note; a press shows the note. */
export function NoteTooltip({ note, modalWidth }: { note: string; modalWidth: number }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { isLightTheme } = useTheme().currentTheme;
  const title = t('field-types.time-tracking.edit-modal.add-time-modal.tooltip-note-title');
  return (
    <ToolTipWrapper
      hasTooltip
      fieldModalWidth={modalWidth}
      ToolTipContent={
        <View style={styles.content}>
          <ExtraSmallFont style={styles.title}>{title}</ExtraSmallFont>
          <MediumFont style={{ fontWeight: '400' }}>{note}</MediumFont>
        </View>
      }
    >
      <View {...namedDrawing(title)} style={styles.mark}>
        <NoteIcon fill={isLightTheme ? Colors.custom18 : Colors.custom16} />
      </View>
    </ToolTipWrapper>
  );
}
