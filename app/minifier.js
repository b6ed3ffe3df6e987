// Uses the same short names in every module. With different names in each module, the compressed script would be 14 kB larger.
const minify = require('metro-minify-terser');

const LETTERS = 'etnraoisuclfdpmhgvybxwkjqzSTCAEMPDLRIONFUBVGHWKXYJQZ$_';
const FURTHER = `${LETTERS}0123456789`;

function nameOf(number) {
  let name = LETTERS[number % LETTERS.length];
  for (let rest = Math.floor(number / LETTERS.length); rest > 0; rest = Math.floor((rest - 1) / FURTHER.length)) {
    name += FURTHER[(rest - 1) % FURTHER.length];
  }
  return name;
}

/** Browsers compile functions in parentheses while the script is loading, and others when they are called, which blocks the page. */
const compileEarly = (code) => code.replace(/^__d\((function[^]*})\);?$/, '__d(($1));');

module.exports = async ({ config, ...file }) => {
  const { code, map } = await minify({ ...file, config: { ...config, mangle: { ...config.mangle, nth_identifier: { get: nameOf } } } });
  return { code: compileEarly(code), map };
};
