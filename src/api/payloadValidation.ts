import * as v from 'valibot';
import { configCat } from '@/platform/configCat';
import type { DataValidationScope } from '@/platform/DataValidationScope';
import { ErrorReportingService, SentryErrorType } from '@/platform/ErrorReportingService';

type Model = v.GenericSchema;
type Violations = readonly v.BaseIssue<unknown>[];

export interface ValidationResults<Item> {
  /** The validation errors of each invalid item. */
  left: Violations[];
  /** The valid items, unchanged and in their original order. */
  right: Item[];
}

export interface Validations<M extends Model> {
  model: M;
  /** Returns the valid items of a list and reports the others. Throws when it is not a list. */
  modelArray(items: unknown): ValidationResults<v.InferOutput<M>>;
  /** Returns the value when it is valid, else reports it and returns null. */
  single(value: unknown): v.InferOutput<M> | null;
}

/** Creates the validation functions for a schema; the scope decides whether their errors are reported. */
export function createValidations<M extends Model>(
  model: M,
  dataValidationScope: DataValidationScope,
): Validations<M> {
  return {
    model,
    modelArray(items) {
      const { results, reports } = collectResultsWithReports(model, items);
      if (results.left.length > 0) captureInvalidDataValidation({ dataValidationScope, reports });
      return results;
    },
    single(value) {
      const { results, reports } = collectResultsWithReports(model, [value]);
      if (results.left.length === 0) return value as v.InferOutput<M>;
      captureInvalidDataValidation({ dataValidationScope, reports });
      return null;
    },
  };
}

export function collectResultsWithReports<M extends Model>(model: M, items: unknown) {
  if (!Array.isArray(items)) throw new TypeError('Expected a list from the server');
  const results: ValidationResults<v.InferOutput<M>> = { left: [], right: [] };
  const reports: string[] = [];
  for (const item of items) {
    const { success, issues } = v.safeParse(model, item);
    if (success) {
      results.right.push(item);
    } else {
      results.left.push(issues);
      reports.push(...readableTexts(issues));
    }
  }
  return { results, reports };
}

export function readableTexts(violations: Violations): string[] {
  try {
    return violations.map((issue) => `${v.getDotPath(issue) ?? '(item)'}: ${issue.message}`);
  } catch (error) {
    void ErrorReportingService.captureException(error);
    return [];
  }
}

/** Reports invalid items, if the remote feature flag enables that for their scope. */
export function captureInvalidDataValidation(drop: {
  dataValidationScope: DataValidationScope;
  reports: string[];
}): void {
  const { dataValidationScope, reports } = drop;
  // The flag may contain any JSON value, including null.
  const scopes: Record<string, unknown> | null = configCat.captureDataValidationErrors;
  if (scopes?.[dataValidationScope] !== true) return;
  void ErrorReportingService.captureException(
    new Error(`Found invalid data in: ${dataValidationScope}`),
    { reports },
    { errorType: SentryErrorType.data_validation, dataValidationScope },
    'info',
  );
}
