/**
 * Jest runs scripts, which know no `import()`: a test gets at once what the app loads later. A library
 * that is a script itself is its own default, as in the app.
 */
const importByRequire = ({ template }) => {
  const byRequire = template.expression(`Promise.resolve()
    .then(() => require(FILE))
    .then(module => (module.__esModule ? module : { ...module, default: module }))`)
  return {
    visitor: {
      CallExpression(path) {
        const [FILE] = path.node.arguments
        if (path.node.callee.type === 'Import') path.replaceWith(byRequire({ FILE }))
      },
    },
  }
}

module.exports = api => ({
  presets: ['babel-preset-expo'],
  plugins: api.env('test') ? [importByRequire] : [],
})
