/**
 * A Babel plugin that turns each `import()` into a deferred `require()`, as Jest doesn't support dynamic imports here.
 */
module.exports = ({ template, types }) => ({
  visitor: {
    CallExpression(path) {
      if (!types.isImport(path.node.callee)) return;
      path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${path.node.arguments[0]}))`);
    },
  },
});
