// jest has no import() of its own: in tests it becomes a require() that answers later.
module.exports = ({ template }) => {
  const load = template.expression(
    'Promise.resolve().then(() => { const module = require(SOURCE); return module?.__esModule ? module : { ...module, default: module }; })',
  );
  return {
    visitor: {
      CallExpression(path) {
        if (path.get('callee').isImport()) {
          path.replaceWith(load({ SOURCE: path.node.arguments[0] }));
        }
      },
      ImportExpression(path) {
        path.replaceWith(load({ SOURCE: path.node.source }));
      },
    },
  };
};
