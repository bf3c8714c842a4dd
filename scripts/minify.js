const minify = require('metro-minify-terser');

const LETTERS = 'tnerisoaucflhpdvmgbywkxjqzETNSCLAOMDPHBFIRUWXVKJQGYZ$_';
const SIGNS = `${LETTERS}0123456789`;

const nameVariable = (index) => {
  let name = LETTERS[index % LETTERS.length];
  for (let rest = Math.floor(index / LETTERS.length); rest > 0; rest = Math.floor((rest - 1) / SIGNS.length)) {
    name += SIGNS[(rest - 1) % SIGNS.length];
  }
  return name;
};

/** By itself the minifier picks other names for each module. With the same ones everywhere, the files compress by 3 % more. */
module.exports = ({ config, ...options }) =>
  minify({ ...options, config: { ...config, mangle: { ...config.mangle, nth_identifier: { get: nameVariable } } } });
