import { observer } from 'mobx-react-lite';
import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import type { MyWorkTask } from '@/api/MyWorkService';
import { useTranslation } from '@/i18n/useTranslation';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { checkIsGuest } from '@/model/people/memberChecks';
import { navigate } from '@/navigation/navigationRef';
import { MyWorkTaskScreens } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon, ArrowRightIcon } from '@/ui/icons/icons';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { DueDate } from '../my-work/MyWorkItem';
import { useMyWorkDeps } from '../my-work/useMyWorkDeps';
import { AssigneeChip } from './AssigneeChip';
import { PriorityFace, StatusFace } from './valueFaces';

const useStyles = makeStyles(({ colors }) => ({
  row: {
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.dividers.bottomBarDivider,
  },
  label: { marginBottom: 4, color: colors.texts.labelGray },
  value: { flexDirection: 'row', alignItems: 'center', minHeight: 32, gap: 8 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, color: colors.texts.inputText },
  square: { width: 16, height: 16, borderRadius: 4 },
}));

export interface TaskFieldProps {
  values: MyWorkTask;
  /** Undefined for a new task. */
  item?: MyWorkRecordModel;
  isEditable: boolean;
  onChange: (change: Partial<MyWorkTask>) => void;
}

interface FieldItemProps {
  name: string;
  /** Undefined while the value cannot be changed. */
  onPress?: () => void;
  arrow?: ReactNode;
  /** Null for no value. */
  children: ReactNode;
}

/** The label of a value above the value itself. */
function FieldItem({ name, onPress, arrow, children }: FieldItemProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const label = t(`my-work.task-modal.fields.${name}`);
  return (
    <Touchable testID={`task-${name}`} onPress={onPress} style={styles.row}>
      <SmallFont style={styles.label}>{label}</SmallFont>
      <View style={styles.value}>
        <View style={styles.content}>{children ?? <RecordPlaceholder />}</View>
        {onPress ? (arrow ?? <ArrowRightIcon fill={colors.main.primary} />) : null}
      </View>
    </Touchable>
  );
}

const TaskAssignee = observer(function TaskAssignee({ values, isEditable, onChange }: TaskFieldProps) {
  const { memberStore } = useStores();
  const member = memberStore.membersById.get(values.assigned_to);
  const choose = () =>
    navigate(MyWorkTaskScreens.assignee, {
      value: values.assigned_to,
      onChange: (assigned_to) => onChange({ assigned_to }),
    });
  return (
    <FieldItem
      name="assigned_to"
      onPress={isEditable && !checkIsGuest(memberStore.memberRole) ? choose : undefined}
    >
      {member ? <AssigneeChip member={member} /> : null}
    </FieldItem>
  );
});

function TaskDueDate({ values, isEditable, onChange }: TaskFieldProps) {
  const { due_date: value } = values;
  const choose = () =>
    navigate(MyWorkTaskScreens.dueDate, { value, onChange: (due_date) => onChange({ due_date }) });
  const { date = null, include_time = false } = value?.to_date ?? {};
  return (
    <FieldItem name="due_date" onPress={isEditable ? choose : undefined}>
      {date ? <DueDate dueDate={{ to_date: { date, include_time } }} /> : null}
    </FieldItem>
  );
}

const TaskClosedDate = observer(function TaskClosedDate({ item }: TaskFieldProps) {
  const styles = useStyles();
  const { formatDay } = useMyWorkDeps();
  return (
    <FieldItem name="resolved_date">
      <MediumFont style={styles.text}>
        {formatDay({ date: item?.resolved_date ?? null, include_time: true })}
      </MediumFont>
    </FieldItem>
  );
});

function TaskPriority({ values: { priority }, isEditable, onChange }: TaskFieldProps) {
  const choose = () =>
    navigate(MyWorkTaskScreens.priority, {
      value: priority,
      onChange: (value) => onChange({ priority: value }),
    });
  return (
    <FieldItem name="priority" onPress={isEditable ? choose : undefined}>
      {priority ? <PriorityFace priority={priority} /> : null}
    </FieldItem>
  );
}

function TaskStatus({ values: { status }, isEditable, onChange }: TaskFieldProps) {
  const { colors } = useTheme().currentTheme;
  const choose = () =>
    navigate(MyWorkTaskScreens.status, { value: status, onChange: (value) => onChange({ status: value }) });
  return (
    <FieldItem
      name="status"
      onPress={isEditable ? choose : undefined}
      arrow={<ArrowDownSmallIcon fill={colors.main.primary} />}
    >
      <StatusFace status={status} />
    </FieldItem>
  );
}

const TaskSolution = observer(function TaskSolution({ values, isEditable, onChange }: TaskFieldProps) {
  const styles = useStyles();
  const solution = useStores().solutionListStore.solutionsById.get(values.solution ?? '');
  const choose = () =>
    navigate(MyWorkTaskScreens.solution, {
      value: values.solution,
      onChange: (value) => onChange({ solution: value }),
    });
  return (
    <FieldItem name="solution" onPress={isEditable ? choose : undefined}>
      {solution ? (
        <>
          <View style={[styles.square, { backgroundColor: solution.logo_color }]} />
          <MediumFont numberOfLines={1} style={styles.text}>
            {solution.name}
          </MediumFont>
        </>
      ) : null}
    </FieldItem>
  );
});

function DescriptionField({ values, isEditable, onChange }: TaskFieldProps) {
  const styles = useStyles();
  const edit = () =>
    navigate(MyWorkTaskScreens.description, {
      value: values.field_str_value,
      onChange: (field_str_value) => onChange({ field_str_value }),
    });
  return (
    <FieldItem name="field_str_value" onPress={isEditable ? edit : undefined}>
      {values.field_str_value ? (
        <MediumFont numberOfLines={20} style={styles.text}>
          {values.field_str_value}
        </MediumFont>
      ) : null}
    </FieldItem>
  );
}

/** A closed task has a closed date in place of the due date. */
export function getTaskFields(isEditable: boolean): ComponentType<TaskFieldProps>[] {
  return [
    TaskAssignee,
    isEditable ? TaskDueDate : TaskClosedDate,
    TaskPriority,
    TaskStatus,
    TaskSolution,
    DescriptionField,
  ];
}
