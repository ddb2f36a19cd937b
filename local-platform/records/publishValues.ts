/*
 * Sends one field's values for many records as a single push whose content depends on the access
 * of whoever receives it.
 */
import type { Access } from '../access/Access.ts';
import type { Application } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

/** Pushes the values of a field in many records; each member gets those of the records that they see. */
export function publishValues(
  { data, live, account }: Actor,
  { id }: Application,
  field_slug: string,
  values: { [record: string]: unknown },
  otherChannels: string[] = [],
) {
  if (Object.keys(values).length === 0) return;
  const contentOf = (record_values: typeof values) => ({
    type: 'record',
    args: { application: id, field_slug, record_values },
  });
  // Built once, as it is the same for everyone who sees all records of the table.
  const whole = contentOf(values);
  live.publish({
    account: account.id,
    channels: [`application-${id}-record`, ...otherChannels],
    action: 'record_field_values_changed',
    data(access: Access) {
      if (access.seesAllRecordsOf({ id })) return whole;
      // A record that is no longer in the data is dropped here, as access is judged from the held
      // record.
      const seen = Object.entries(values).filter(([record]) => {
        const held = data.records.get(record);
        return held && access.seesRecord(held);
      });
      return contentOf(Object.fromEntries(seen));
    },
  });
}
