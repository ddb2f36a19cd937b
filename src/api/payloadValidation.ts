import * as v from 'valibot';
import { configCat } from '@/platform/configCat';
import type { DataValidationScope } from '@/platform/DataValidationScope';
import { ErrorReportingService, SentryErrorType } from '@/platform/ErrorReportingService';

type Model = v.GenericSchema;
type Violations = readonly v.BaseIssue<unknown>[];

export interface ValidationResults<Item> {
  /** The violations of each invalid item. */
  left: Violations[];
  /** The valid items, just as the server sent them, in its order. */
  right: Item[];
}

export interface Validations<M extends Model> {
  model: M;
  /** Keeps the valid items of a list and reports the others. Throws when it is no list. */
  modelArray(items: unknown): ValidationResults<v.InferOutput<M>>;
  /** Gives the value when it is valid; reports it and gives null otherwise. */
  single(value: unknown): v.InferOutput<M> | null;
}

/** What a service checks its payloads with: a declared model, bound to the scope of its reports. */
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

function readableTexts(violations: Violations): string[] {
  try {
    return violations.map((issue) => `${v.getDotPath(issue) ?? '(item)'}: ${issue.message}`);
  } catch (error) {
    void ErrorReportingService.captureException(error);
    return [];
  }
}

/** Reports dropped items, when the remote flag asks for this kind. */
export function captureInvalidDataValidation(drop: {
  dataValidationScope: DataValidationScope;
  reports: string[];
}): void {
  const { dataValidationScope, reports } = drop;
  // The flag's text may hold anything, null included.
  const scopes: Record<string, unknown> | null = configCat.captureDataValidationErrors;
  if (scopes?.[dataValidationScope] !== true) return;
  void ErrorReportingService.captureException(
    new Error(`Found invalid data in: ${dataValidationScope}`),
    { reports },
    { errorType: SentryErrorType.data_validation, dataValidationScope },
    'info',
  );
}
