import { expect, test } from 'vitest';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { profileRepairs } from './profileRepairs';

test.each([{ value: '1', updated_on: '2026-05-01T12:00:00Z' }, { value: 1 }, '1', 1])(
  'a member with the status %j is active',
  (status) => {
    expect(profileRepairs.item({ id: 'm1', status })?.status).toMatchObject({ value: MemberStatuses.active });
  },
);
