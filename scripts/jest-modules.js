// jest runs scripts of the older kind, which lack two things of modules: import() becomes a require() that answers later,
// import.meta.dirname becomes __dirname.
module.exports = ({ template }) => {
  const load = template.expression(
    'Promise.resolve().then(() => { const module = require(SOURCE); return module?.__esModule ? module : { ...module, default: module }; })',
  );
  return {
    visitor: {
      MemberExpression(path) {
        if (path.get('object').isMetaProperty() && path.get('property').isIdentifier({ name: 'dirname' })) {
          path.replaceWith(template.expression.ast('__dirname'));
        }
      },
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
