/*
 * Shows an item's due date with a tooltip on how near or late it is, or a placeholder where a date
 * may be added. The stored value is first reduced to a calendar day or null, and lateness, colour,
 * text and picker all work from that day. A press opens the modal, where the picker keeps a draft
 * of its own. The draft reaches `onChange` only through Done, while Clear reports null, and either
 * one closes the modal.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { getDateWithoutTime, resetTime, todayAtTimeZone } from '@/fields/dates/timeZone';
import { useToday } from '@/fields/dates/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { useStores } from '@/stores/useStores';
import { Touchable } from '../buttons/Touchable';
import { TooltipContainer, TooltipText } from '../feedback/TooltipErrorInfo';
import { ToolTipWrapper } from '../feedback/ToolTipWrapper';
import { useKeyboardHeight } from '../hooks/useKeyboardHeight';
import { InfoCircle } from '../icons/icons';
import { namedDrawing } from '../icons/namedDrawing';
import type { ChecklistItem } from '../kavro-doc/useReachTextOps';
import { HeaderDivider } from '../lists/dividers';
import { ModalBody } from '../pickers/ModalBody';
import { ModalHeader } from '../sheets/ModalHeader';
import { ModalWrapper } from '../sheets/ModalWrapper';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { formatDueDate, getOverdueDays, getOverdueTitle } from './dueDates';
import { OptionPlaceholder } from './OptionPlaceholder';

/**
 * A date that is set is shown whatever `isOffered` says; the flag only decides whether an item
 * without one gets the placeholder. Without `onChange` the button has no press handler, so the
 * date can be read but the modal does not open.
 */
type Props = {
  item: ChecklistItem;
  isOffered: boolean;
  /** Receives a calendar day, or null. */
  onChange?: (dueDate: string | null) => void;
  fieldModalWidth: number;
};

/**
 * The radius of `lateMark` is half its side, which makes the square a dot.
 */
const useStyles = makeStyles(({ colors }) => ({
  option: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  button: { flexDirection: 'row', alignItems: 'center', minHeight: 36, gap: 6 },
  lateMark: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.main.error },
  info: { padding: 6 },
}));

export const DueDateOption = observer(function DueDateOption({
  item,
  isOffered,
  onChange,
  fieldModalWidth,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors, isTablet } = useTheme().currentTheme;
  const { selectedLocale } = useStores().userPreferencesStore;
  const [isChoosing, setIsChoosing] = useState(false);
  // Lateness and the short date format are worked out from the current day while rendering, so
  // they are only as fresh as the last render.
  useToday();
  const { completed, completed_at: completedAt } = item;
  const storedDate = item.due_date as string | null;
  // A stored text that is not read as a date, such as 'Jun 18, 2030', becomes null and is treated
  // here like no date. The item itself is not changed by this.
  const dueDate = (storedDate && getDateWithoutTime(storedDate)) || null;
  // The figure may be in days or years, but its sign means the same in both. Due on 2030-06-14
  // with today 2030-06-15 gives -1, so the item is late. A completed item is measured against its
  // completion day instead, so it does not become late as time passes.
  const isLate = getOverdueDays(dueDate, completed ? completedAt : null).overdue < 0;
  // Used for open items only. A completed item stays green even when it was late, and the dot
  // before its date tells the two apart.
  const openColor = isLate ? colors.main.error : colors.texts.mediumGray;

  // The modal stands beside the conditional row, not inside it, so it stays mounted if `isOffered`
  // turns false while a day is being chosen.
  return (
    <>
      {dueDate || isOffered ? (
        <View style={styles.option}>
          <Touchable
            testID="due-date-button"
            onPress={onChange && (() => setIsChoosing(true))}
            style={styles.button}
          >
            {dueDate ? (
              <>
                {completed && isLate ? <View style={styles.lateMark} /> : null}
                <SmallFont style={{ color: completed ? Colors.bGreen : openColor }}>
                  {formatDueDate(dueDate, selectedLocale)}
                </SmallFont>
              </>
            ) : (
              <OptionPlaceholder
                testID="due-date-placeholder"
                kind="date"
                title={t('field-types.checklist.edit.add-due-date')}
              />
            )}
          </Touchable>
          {dueDate ? (
            <DueDateInfo
              text={getOverdueTitle(dueDate, completed, completedAt)}
              fieldModalWidth={fieldModalWidth}
            />
          ) : null}
        </View>
      ) : null}
      <ModalWrapper
        testId="due-date-modal"
        isVisible={isChoosing}
        isDefaultPaddings={false}
        height={isTablet ? 686 : undefined}
      >
        <DueDateChoice
          dueDate={dueDate}
          onDone={(day) => {
            // Receives null from Clear and a day from Done; an item that had no date gets today if
            // Done is pressed straight away.
            onChange?.(day);
            setIsChoosing(false);
          }}
        />
      </ModalWrapper>
    </>
  );
});

/** While a text is being edited, a press only ends editing: the keyboard would cover the tooltip. */
const DueDateInfo = observer(function DueDateInfo(props: { text: string; fieldModalWidth: number }) {
  const { text, fieldModalWidth } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { fieldStore } = useStores();
  // An open keyboard is taken as the sign of editing. Once its height is back to 0, the mark gets
  // its tooltip again.
  const isTyping = useKeyboardHeight() > 0;
  const mark = (
    <View {...namedDrawing(t('accessibility.information'))} style={styles.info}>
      <InfoCircle size={16} fill={colors.icon.regentGray} />
    </View>
  );
  if (isTyping) return <Touchable onPress={fieldStore.triggerRichTextBlur}>{mark}</Touchable>;
  return (
    <ToolTipWrapper
      hasTooltip
      fieldModalWidth={fieldModalWidth}
      ToolTipContent={
        <TooltipContainer>
          <InfoCircle size={16} fill={colors.main.primary} />
          <TooltipText>{text}</TooltipText>
        </TooltipContainer>
      }
    >
      {mark}
    </ToolTipWrapper>
  );
});

type ChoiceProps = { dueDate: string | null; onDone: (day: string | null) => void };

/** The picker starts at today for an item without a due date. */
function DueDateChoice({ dueDate, onDone }: ChoiceProps) {
  const { t } = useTranslation();
  // The initial value is computed on mount only, so a later change of `dueDate` does not overwrite
  // the draft. Today is taken in the member's time zone, because the UTC day can differ from it
  // around midnight.
  const [day, setDay] = useState(() => resetTime(dueDate ?? todayAtTimeZone().toISOString()));
  return (
    <>
      <ModalHeader
        title={t('field-types.checklist.edit.add-due-date')}
        leftComponent="clear"
        onCancel={() => onDone(null)}
        rightComponent="done"
        rightComponentAction={() => onDone(getDateWithoutTime(day))}
      />
      <HeaderDivider />
      <ScrollView>
        <ModalBody
          value={{ date: day, include_time: false }}
          onChange={({ date }) => setDay(date ?? day)}
          shouldAddTime={false}
          is12hFormat={false}
        />
      </ScrollView>
    </>
  );
}
