import type { MyWorkTask } from '@/api/MyWorkService';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';

/** The pickers of a task's values only call `onChange` when the value has changed. */
type PickerParams<Key extends keyof MyWorkTask> = {
  value: MyWorkTask[Key];
  onChange: (value: MyWorkTask[Key]) => void;
};

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `record`: the task to show or change; not for a new one. */
    myWorkTaskModal: { isCreate: boolean; record?: MyWorkRecordModel };
    myWorkGroupByModal: undefined;
    priority: PickerParams<'priority'>;
    status: PickerParams<'status'>;
    solution: PickerParams<'solution'>;
    assignee: PickerParams<'assigned_to'>;
    dueDate: PickerParams<'due_date'>;
    description: PickerParams<'field_str_value'>;
  }
}
