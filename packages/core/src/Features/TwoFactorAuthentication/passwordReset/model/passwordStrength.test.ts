import { calculatePasswordStrength, validatePassword } from './passwordStrength';

test.each([
  ['', 1, false, ['length', 'kinds']],
  ['Sonne-Wind7', 3, false, ['length']],
  ['Sonne-Wind-Meer7', 4, true, []],
  ['sonnewindmeerkuh7', 4, false, ['kinds']],
  ['ABCsonne-wind-meer7', 4, false, ['common']],
  ['MeinPASSwort-ist-7', 4, false, ['common']],
  ['Sonne7.Sonne7.', 2, false, ['common']],
  ['Sonne7.sonne7.', 3, true, []], // no repetition, because one letter is upper case
  ['sonne-wind_äÖü 7', 4, false, ['kinds']],
  ['aaaaaaaaaaaa', 1, false, ['kinds', 'common']],
])('"%s" has the strength %i and is accepted: %s', (password, score, isSecure, advice) => {
  const strength = calculatePasswordStrength(password);
  expect(strength).toMatchObject({ score, isSecure });
  expect(strength.feedback).toEqual([...advice.map((name) => `passwordstrength.advice.${name}`), `passwordstrength.level.${score}`]);
  const errors = ['length', 'common', 'kinds'].filter((name) => advice.includes(name)).map((name) => `passwordstrength.error.${name}`);
  expect(validatePassword(password)).toEqual({ isValid: isSecure, errors });
});
