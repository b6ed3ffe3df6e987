// A Babel plugin for jest, which runs all code as CommonJS and supports neither import() nor import.meta there. import() becomes an
// asynchronous require(), import.meta.dirname becomes __dirname, and import.meta.url is computed from __filename.
const META = { dirname: '__dirname', url: "require('node:url').pathToFileURL(__filename).href" };

module.exports = ({ template }) => {
  const load = template.expression(
    'Promise.resolve().then(() => { const module = require(SOURCE); return module?.__esModule ? module : { ...module, default: module }; })',
  );
  return {
    visitor: {
      MemberExpression(path) {
        const value = path.get('object').isMetaProperty() && META[path.node.property.name];
        if (value) {
          path.replaceWith(template.expression.ast(value));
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
