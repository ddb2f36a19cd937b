import { useTranslation } from '@/i18n/useTranslation';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { type CalendarMode, getViewModes } from './calendarModes';

interface Props {
  isVisible: boolean;
  selectedMode: CalendarMode;
  color: string;
  onModeChange: (mode: CalendarMode) => void;
  onClose: () => void;
}

/** The sheet that selects the calendar's mode. */
export function CalendarViewModes({ isVisible, selectedMode, color, onModeChange, onClose }: Props) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  return (
    <ChoiceSheet
      testID="calendar-modes"
      isVisible={isVisible}
      isFullHeight={false}
      tabletHeight="fit"
      title={t('solutions.calendar-view.view-modes-modal.title')}
      header={{ hasTopBar: true, leftComponent: 'none' }}
      onClose={onClose}
    >
      {getViewModes(isTablet).map(({ mode, title }) => (
        <ChoiceRow
          key={mode}
          testID={`calendar-mode-${mode}`}
          title={t(title)}
          isSelected={mode === selectedMode}
          color={color}
          onPress={() => onModeChange(mode)}
        />
      ))}
    </ChoiceSheet>
  );
}
