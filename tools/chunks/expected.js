/**
 * Ends the export when the bundler or a library no longer has the form that an optimisation counts on. Without this,
 * an update would switch it off unnoticed.
 */
function expected(holds, otherwise) {
  if (!holds) throw new Error(`tools/chunks no longer fits the installed packages. ${otherwise}`);
}

module.exports = { expected };
