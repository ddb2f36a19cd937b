import { computed, makeObservable, observable, runInAction } from 'mobx';
import { computedFn } from 'mobx-utils';
import { getLostChoices, keepChosen } from '@/fields/choices';
import { Config } from '@/fields/Config';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import type { RecordModel } from '@/model/records/RecordModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { getStores } from '@/stores/getStores';
import { holdsSent } from '@/ui/hooks/useCreateOnce';
import { filterMap, isEqual } from '@/utils/lists';
import { getVisibleSections, type VisibleSections } from '../layout/getVisibleSections';
import { checkIfValueEmpty } from './checkIfValueEmpty';
import { isSameValue } from './isSameValue';

export type FieldValues = Readonly<Record<string, unknown>>;

/**
 * Returns the error message for an invalid value.
 *
 * @param isSent whether a save without an answer may have stored it in this very record
 */
export type FieldCheck = (
  field: FieldModel,
  value: unknown,
  isChanged: boolean,
  isSent?: boolean,
) => string | undefined;

interface Options {
  /** The initial values: the loaded record, or the defaults of a new one. */
  values: FieldValues;
  applicationId: string;
  structure: readonly FieldModel[];
  layout?: StructureLayout;
  check?: FieldCheck;
  /** The values are those of the table; `finishLoading` replaces them. */
  isLoading?: boolean;
  /** Called with what is entered in a field that was deleted since the form was opened. */
  onLost?: (field: FieldModel, value: unknown) => void;
}

/** Whether what was entered in a field can be saved in what has become of it. */
export function keepsEntries({ field_type: type }: FieldModel, next: FieldModel | undefined): boolean {
  if (!next) return false;
  return next.field_type === type || [type, next.field_type].every((item) => traitsOf(item).isPlainText);
}

/**
 * The state of a record form: the member's changes on top of the stored values. Views observe single values,
 * so that a change re-renders only the fields concerned. The values live as long as the form, even while its
 * controls are unmounted.
 */
export class RecordForm {
  private readonly stored = observable.map<string, unknown>(undefined, { deep: false });
  private readonly changes = observable.map<string, unknown>(undefined, { deep: false });
  private readonly opened: FieldValues;
  /** What was sent in a save without an answer. */
  private uncertain: FieldValues = {};
  private readonly check: FieldCheck;
  private readonly applicationId: string;
  private readonly lostChoices = new Map<string, ReadonlySet<string>>();
  private readonly formerFields = new Map<string, FieldModel>();
  private readonly onLost: NonNullable<Options['onLost']>;
  private structure: readonly FieldModel[];
  private layout: StructureLayout | undefined;
  isSubmitting = false;
  /** Whether the member was told that the record is deleted, or is deleting it. */
  isDeletionKnown = false;
  /** Set while the form shows what the table knew of the record; nothing can be edited yet. */
  isLoading: boolean;

  /** The error message of a field; undefined when it is valid or hidden. */
  getError = computedFn((slug: string): string | undefined =>
    this.isLoading || this.hiddenFields.has(slug) ? undefined : this.checkCurrentValue(slug),
  );

  /** The form's values as a record, for views and conditions. Reading a key observes only that value. */
  readonly record: RecordModel = new Proxy({} as RecordModel, {
    get: (_target, slug) => (typeof slug === 'string' ? this.getCompleteValue(slug) : undefined),
    has: (_target, slug) => typeof slug === 'string' && (this.changes.has(slug) || this.stored.has(slug)),
  });

  /** The record as it is stored, without the member's changes. */
  readonly storedRecord: RecordModel = new Proxy({} as RecordModel, {
    get: (_target, slug) => (typeof slug === 'string' ? this.stored.get(slug) : undefined),
  });

  constructor({
    values,
    applicationId,
    structure,
    layout,
    check = () => undefined,
    isLoading = false,
    onLost = () => {},
  }: Options) {
    this.opened = values;
    this.isLoading = isLoading;
    this.check = check;
    this.onLost = onLost;
    this.applicationId = applicationId;
    this.structure = structure;
    this.layout = layout;
    this.stored.replace(values);
    makeObservable<this, 'structure' | 'layout' | 'uncertain' | 'fieldsBySlug' | 'visibility'>(this, {
      structure: observable.ref,
      layout: observable.ref,
      uncertain: observable.ref,
      isSubmitting: observable,
      isLoading: observable,
      fieldsBySlug: computed,
      visibility: computed,
      hasChanges: computed,
      errors: computed,
      isValid: computed,
    });
  }

  private get fieldsBySlug(): ReadonlyMap<string, FieldModel> {
    return new Map(this.structure.map((field) => [field.slug, field]));
  }

  private get visibility(): VisibleSections {
    const { applicationId, structure } = this;
    return getVisibleSections(this.layout, this.record, { applicationId, structure, stores: getStores() });
  }

  get visibleSections(): VisibleSections['normalizedSections'] {
    return this.visibility.normalizedSections;
  }

  get hiddenFields(): ReadonlySet<string> {
    return this.visibility.hiddenFields;
  }

  /** The platform may have stored what a failed save has sent. So what is set back after it is a change too. */
  get hasChanges(): boolean {
    return this.changes.size > 0 || Object.keys(this.uncertain).length > 0;
  }

  /** The error messages of all fields. */
  get errors(): string[] {
    return filterMap(this.structure, ({ slug }) => this.getError(slug));
  }

  get isValid(): boolean {
    return this.errors.length === 0;
  }

  /** All values, to create a record. */
  get values(): FieldValues {
    return { ...Object.fromEntries(this.stored), ...Object.fromEntries(this.changes) };
  }

  /**
   * The changed values, to save an existing record. Leaves out invalid ones whose fields have been hidden since then: the
   * platform would refuse them, and nobody could correct them.
   */
  get changedValues(): FieldValues {
    const canSend = (slug: string) =>
      !this.hiddenFields.has(slug) || this.checkCurrentValue(slug) === undefined;
    return Object.fromEntries([...this.changes].filter(([slug]) => canSend(slug)));
  }

  /**
   * The fields to load before a save: those that may be stored already, and changed ones whose values others can change at
   * the same time, because they are merged.
   */
  get slugsToLoad(): string[] {
    const merged = [...this.changes.keys()].filter((slug) => {
      const field = this.fieldsBySlug.get(slug);
      return field && Config(field.field_type).mergeValue;
    });
    return [...new Set([...merged, ...Object.keys(this.uncertain)])];
  }

  /** The field with its current settings. */
  getField(slug: string): FieldModel | undefined {
    return this.fieldsBySlug.get(slug);
  }

  /** The error message that a value would have in the field, for editors that check it before they close. */
  checkValue(slug: string, value: unknown, isChanged = true): string | undefined {
    const field = this.fieldsBySlug.get(slug);
    const isSent = slug in this.uncertain && isEqual(value, this.uncertain[slug]);
    return field && this.check(field, value, isChanged, isSent);
  }

  /** Like `getError`, but also for hidden fields. */
  private checkCurrentValue(slug: string): string | undefined {
    return this.checkValue(slug, this.getValue(slug), this.isChanged(slug));
  }

  getValue(slug: string): unknown {
    return this.changes.has(slug) ? this.changes.get(slug) : this.stored.get(slug);
  }

  private getCompleteValue(slug: string): unknown {
    const value = this.getValue(slug);
    const field = this.getField(slug);
    const { completeEdited } = field ? Config(field.field_type) : {};
    if (!completeEdited) return value;
    const linkedSlug = field?.params.linked_field ?? '';
    const linkedField = this.isChanged(linkedSlug) ? this.getField(linkedSlug) : undefined;
    if (!linkedField && !this.isChanged(slug)) return value;
    const linked = linkedField && { field: linkedField, value: this.getValue(linkedSlug) };
    return completeEdited(value, this.stored.get(slug), linked);
  }

  isChanged(slug: string): boolean {
    return this.changes.has(slug);
  }

  /**
   * Sets a value changed by the member. Setting the stored value again removes the change.
   *
   * @param edited the field as it was when a screen above the form has opened, such as that of a colour: it stays open while
   *   others delete the field or change its type
   */
  setValue(slug: string, value: unknown, edited = this.getField(slug) ?? this.formerFields.get(slug)) {
    if (edited && !keepsEntries(edited, this.getField(slug))) {
      this.onLost(edited, value);
      return;
    }
    runInAction(() => {
      if (isSameValue(this.fieldsBySlug.get(slug), value, this.stored.get(slug))) this.changes.delete(slug);
      else this.changes.set(slug, value);
    });
  }

  /**
   * Sets a value that the member edited in a modal, where it was `opened` when the modal was. What has changed in the
   * form since then is kept; an unedited value changes nothing.
   */
  applyEdit(slug: string, opened: unknown, value: unknown) {
    if (!isSameValue(this.fieldsBySlug.get(slug), opened, value)) {
      this.setValue(slug, this.mergeValue(slug, opened, value, this.getValue(slug)));
    }
  }

  /**
   * Sets values that the member did not change: they count as stored, and never overwrite the member's changes. In
   * a changed list, the changes of both are merged.
   */
  setStoredValues(values: FieldValues) {
    runInAction(() => {
      for (const [slug, value] of Object.entries(values)) {
        const before = this.stored.get(slug);
        // Push messages and reloads bring the whole record, mostly with equal values in new objects.
        if (isEqual(before, value)) continue;
        const isOwn = this.isOwn(slug, before, value);
        const mine = this.getValue(slug);
        this.stored.set(slug, value);
        // What the member has corrected or set back since then replaces what was stored.
        if (isOwn) {
          const { [slug]: sent, ...others } = this.uncertain;
          this.uncertain = others;
          this.setValue(slug, this.mergeValue(slug, sent, mine, value));
        } else if (this.changes.has(slug)) this.setValue(slug, this.mergeValue(slug, before, mine, value));
      }
    });
  }

  /** Call this when the answer to a save was lost: the platform may have stored the values. */
  noteUncertain(sent: FieldValues) {
    runInAction(() => (this.uncertain = sent));
  }

  /** Whether a value was stored by a save without an answer. */
  private isOwn(slug: string, before: unknown, value: unknown): boolean {
    const field = this.fieldsBySlug.get(slug);
    if (!field || !(slug in this.uncertain)) return false;
    const expected = this.mergeValue(slug, before, this.uncertain[slug], value);
    if (isSameValue(field, expected, value)) return true;
    // The platform has completed it.
    return !checkIfValueEmpty(field.field_type, expected) && holdsSent(value, expected);
  }

  /** Sets the loaded values, except those pushed since the form was opened: they are newer. */
  finishLoading(loaded: FieldValues) {
    if (!this.isLoading) return;
    const isPushed = (slug: string) => this.stored.get(slug) !== this.opened[slug];
    runInAction(() => {
      this.setStoredValues(Object.fromEntries(Object.entries(loaded).filter(([slug]) => !isPushed(slug))));
      this.isLoading = false;
    });
  }

  /**
   * Updates the fields and the layout after somebody changed them. Keeps the member's changes, except those for which
   * there is no field any more, one of another type, or one without the choice: the platform would drop or refuse them.
   * Returns these.
   */
  updateFields(
    structure: readonly FieldModel[],
    layout: StructureLayout | undefined,
  ): { field: FieldModel; value: unknown }[] {
    const before = this.fieldsBySlug;
    return runInAction(() => {
      this.structure = structure;
      this.layout = layout;
      this.forgetLostChoices(before);
      for (const [slug, field] of before) this.formerFields.set(slug, field);
      return [...this.changes].flatMap(([slug, value]) => {
        const field = before.get(slug);
        if (!field) return [];
        if (!keepsEntries(field, this.fieldsBySlug.get(slug))) {
          this.changes.delete(slug);
          return { field, value };
        }
        const { kept, lost } = this.splitChosen(slug, value);
        if (lost === undefined) return [];
        // Without a choice of this member, the stored one is in force again.
        if (kept === null) this.changes.delete(slug);
        else this.setValue(slug, kept);
        return { field, value: lost };
      });
    });
  }

  private forgetLostChoices(before: ReadonlyMap<string, FieldModel>) {
    for (const field of this.structure) {
      const former = before.get(field.slug);
      const lost = former && former !== field ? getLostChoices(former, field) : [];
      if (lost.length === 0) continue;
      this.lostChoices.set(field.slug, new Set([...(this.lostChoices.get(field.slug) ?? []), ...lost]));
      // The default value of a new record; stored records lose it on the platform too.
      this.stored.set(field.slug, this.splitChosen(field.slug, this.stored.get(field.slug)).kept);
    }
  }

  /** Divides a value into what can be saved and the choices that its field has lost since the form was opened, if any. */
  splitChosen(slug: string, value: unknown): { kept: unknown; lost?: unknown } {
    const lost = this.lostChoices.get(slug);
    const kept = lost ? keepChosen(value, (choice) => !lost.has(choice)) : value;
    if (!lost || kept === value) return { kept: value };
    return { kept, lost: kept === null ? value : keepChosen(value, (choice) => lost.has(choice)) };
  }

  /** Discards the member's changes. */
  reset() {
    runInAction(() => {
      this.changes.clear();
      this.uncertain = {};
    });
  }

  /** Runs the deletion of the record. Its push message may arrive before the response. */
  async delete<Result>(action: () => Promise<Result>): Promise<Result> {
    this.isDeletionKnown = true;
    try {
      return await action();
    } catch (error) {
      this.isDeletionKnown = false;
      throw error;
    }
  }

  private mergeValue(slug: string, opened: unknown, mine: unknown, current: unknown): unknown {
    const field = this.fieldsBySlug.get(slug);
    if (!field || isSameValue(field, opened, current)) return mine;
    const { mergeValue } = Config(field.field_type);
    return mergeValue ? mergeValue(field, opened, mine, current) : mine;
  }

  /** Runs the action if every value is valid, and no other action is running. */
  async submit<Result>(action: () => Promise<Result>): Promise<Result | undefined> {
    if (this.isSubmitting || !this.isValid) return undefined;
    runInAction(() => (this.isSubmitting = true));
    try {
      return await action();
    } finally {
      runInAction(() => (this.isSubmitting = false));
    }
  }
}
