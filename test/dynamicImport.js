/** Jest runs plain scripts, which cannot `import()`: a screen that loads later is required later instead. */
module.exports = ({ template, types }) => ({
  visitor: {
    CallExpression(path) {
      if (!types.isImport(path.node.callee)) return;
      path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${path.node.arguments[0]}))`);
    },
  },
});
