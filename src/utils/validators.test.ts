import { expect, test } from 'vitest';
import {
  addHttpsPrefix,
  getHost,
  isNumberOrSpecial,
  isUpperLower,
  isValidEmail,
  isValidIPAddress,
  isValidNumber,
  isValidUrl,
  isValidWebAddress,
} from './validators';

test.each([
  ['192.168.0.1', true],
  [' 10.0.0.1 ', true],
  ['0.0.0.0', true],
  ['256.1.1.1', false],
  ['01.2.3.4', false],
  ['1.2.3', false],
  ['1.2.3.4.', false],
  ['1.2. 3.4', false],
  ['https://192.168.0.1', false],
  ['::', true],
  ['::1', true],
  ['1::', true],
  ['fe80::1%eth0', true],
  ['fe80::1%', false],
  ['::ffff:192.0.2.1', true],
  ['1:2:3:4:5:6:192.0.2.1', true],
  ['1:2:3:4:5:6:7:8', true],
  ['1:2:3:4:5:6:7', false],
  ['1:2:3:4:5:6:7::8', false],
  ['1::2::3', false],
  ['12345::', false],
  ['', false],
])('IP address %j: %s', (value, valid) => {
  expect(isValidIPAddress(value)).toBe(valid);
});

test.each([
  ['example.com', true],
  ['https://example.com/a/b?q=1&r=a%20b#top', true],
  ['HTTP://Example.co.uk:8080', true],
  ['münchen.de', true],
  ['https://192.168.0.1/x', true],
  ['http://[::1]:9000/', true],
  ['http://intranet:9000/w1', true],
  ['intranet', false],
  ['https://https://example.com', false],
  ['example', false],
  ['free text with spaces', false],
  ['https://example.com/a b', false],
  ['javascript:alert(1)', false],
  ['ada@example.com', false],
  ['example..com', false],
  ['1.5', false],
])('web address %j: %s', (value, valid) => {
  expect(isValidWebAddress(value)).toBe(valid);
});

test('a URL has its scheme; a number may be a text', () => {
  expect(['https://example.com', 'example.com', ''].map(isValidUrl)).toEqual([true, false, false]);
  expect([0, '1.5', '', ' ', 'x', null, NaN].map(isValidNumber)).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
    false,
  ]);
});

test.each([
  ['ada@example.com', true],
  ["o'neil+news@mail.example.co.uk", true],
  ['info@müller-bau.de', true],
  ['राज@उदाहरण.भारत', true],
  ['“ann@example.com”', false],
  ['ab', false],
  ['a@b', false],
  ['a b@example.com', false],
  ['a@example.com, b@example.com', false],
  ['', false],
])('e-mail %j: %s', (value, valid) => {
  expect(isValidEmail(value)).toBe(valid);
});

test('an empty string is valid where it is allowed', () => {
  expect([isValidEmail, isValidIPAddress, isValidWebAddress].every((check) => check('', true))).toBe(true);
});

test.each([
  ['example', 'https://example'],
  ['http://x', 'http://x'],
  ['Http://x.com', 'Http://x.com'], // capitalized by phone keyboards
  ['', ''],
  [undefined, undefined],
])('%j with a scheme is %j', (text, address) => {
  expect(addHttpsPrefix(text)).toBe(address);
});

test('password rules', () => {
  expect(['abc', 'éÉ', 'aB'].map(isUpperLower)).toEqual([false, false, true]);
  expect(['abc', 'a b', 'a_b', 'a1', 'a-b'].map(isNumberOrSpecial)).toEqual([false, false, true, true, true]);
});

test.each([
  ['https://drive.example.com:8080/d/1?key=secret#x', 'drive.example.com'],
  ['example.com', 'example.com'],
  ['https://ann:secret@example.com/', ''],
  ['no address', ''],
])('the site of %j is %j', (url, host) => {
  expect(getHost(url)).toBe(host);
});
