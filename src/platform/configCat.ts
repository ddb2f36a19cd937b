import { DataValidationScope } from './DataValidationScope';
import { ErrorReportingService } from './ErrorReportingService';

export const FeatureFlag = {
  RunRetry: 'run_retry',
  FilterOnOurSideEnabled: 'filter_on_our_side_enabled',
  CaptureDataValidationErrors: 'capture_data_validation_errors',
} as const;
export type FeatureFlag = (typeof FeatureFlag)[keyof typeof FeatureFlag];

export type FlagValue = boolean | string | number;

type CapturedScopes = Partial<Record<DataValidationScope, boolean>>;

export const captureDataValidationErrorsDefaultValues: CapturedScopes = Object.freeze(
  Object.fromEntries(Object.values(DataValidationScope).map((scope) => [scope, false])),
);

/** The latest flag values, for code outside of components. */
class ConfigCat {
  #isFiltersEnabled = false;
  #isRunRetry = false;
  #captureDataValidationErrors = captureDataValidationErrorsDefaultValues;

  get isFiltersEnabled() {
    return this.#isFiltersEnabled;
  }

  get isRunRetry() {
    return this.#isRunRetry;
  }

  get captureDataValidationErrors() {
    return this.#captureDataValidationErrors;
  }

  setIsFiltersEnabled(value: boolean) {
    this.#isFiltersEnabled = value;
  }

  setIsRunRetry(value: boolean) {
    this.#isRunRetry = value;
  }

  setCaptureDataValidationErrors(value: CapturedScopes) {
    this.#captureDataValidationErrors = value;
  }

  /** Stores an evaluated flag; unknown flags and values of the wrong type are ignored. */
  setValue(key: string, value: unknown) {
    if (typeof value === 'boolean') {
      if (key === FeatureFlag.FilterOnOurSideEnabled) this.setIsFiltersEnabled(value);
      if (key === FeatureFlag.RunRetry) this.setIsRunRetry(value);
    } else if (typeof value === 'string' && key === FeatureFlag.CaptureDataValidationErrors) {
      this.setCaptureDataValidationErrors(readScopes(value));
    }
  }
}

function readScopes(json: string): CapturedScopes {
  try {
    return JSON.parse(json);
  } catch (error) {
    void ErrorReportingService.captureException(error);
    return captureDataValidationErrorsDefaultValues;
  }
}

export const configCat = new ConfigCat();
