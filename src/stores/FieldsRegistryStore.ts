import { makeAutoObservable, observable } from 'mobx';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';

/** The platform's description of each field type. */
export class FieldsRegistryStore {
  fieldsRegistry: FieldsRegistry = {};

  constructor() {
    makeAutoObservable(this, { fieldsRegistry: observable.ref }, { autoBind: true });
  }

  setFieldsRegistry(registry: FieldsRegistry) {
    this.fieldsRegistry = registry;
  }
}
