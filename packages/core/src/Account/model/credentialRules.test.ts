/*
 * Tables of addresses and passwords, each paired with the verdict that the credential rules must
 * give.
 */
import { isEmailValid, isPasswordValid } from './credentialRules';

test.each([
  ['Ada.Lovelace@Example.org', true],
  ["o'neil+kelvo@mail.example-host.co.uk", true],
  ['"ada lovelace"@example.org', false],
  [String.raw`"ada\ lovelace"@example.org`, true],
  ['ada@[192.168.0.1]', true],
  ['ada@[192.168.0.256]', false],
  ['ada@example', false],
  ['ada..lovelace@example.org', false],
  ['ada;lovelace@example.org', false],
  ['ada@-example.org', false],
  [' ada@example.org', false],
  ['ada@example.org ', false],
  ['', false],
  // Would take forever (catastrophic backtracking) if the pattern could match a backslash in two ways.
  [`a@[1.1.1.a:${'\\'.repeat(200)}`, false],
])('the address %j is valid: %s', (text, isValid) => {
  expect(isEmailValid(text)).toBe(isValid);
});

// Spaces at the ends don't count towards the 12 characters: 'Sonnenblu-7 ' is 11 long once
// trimmed. The letter rules know only a-z and A-Z, so 'Ä' isn't accepted as the capital.
test.each([
  ['Sonnenblume-7', true],
  ['Sonnenblu-7', false],
  ['Sonnenblu-7 ', false],
  [' Sonnenblume-7 ', true],
  ['Sonnenblume77', false],
  ['sonnenblume-7', false],
  ['Äonnenblume-7', false],
  ['SONNENBLUME-7', false],
  ['Sonnenblume--', false],
])('the password %j is good enough: %s', (text, isValid) => {
  expect(isPasswordValid(text)).toBe(isValid);
});
