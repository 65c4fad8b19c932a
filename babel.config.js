/**
 * Jest runs scripts, which have no `import()`, so modules that the app loads later are loaded with `require`.
 * As in the app, a library that is a script is its own default export.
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
