const { readFileSync } = require('node:fs')
const { join } = require('node:path')
const { parseEnv } = require('node:util')

/**
 * The build's settings: every key of .env.example, which also holds the defaults, each overridden
 * by the environment.
 *
 * @param {Record<string, string | undefined>} environment
 * @returns {Record<string, string>}
 */
function readSettings(environment) {
  const defaults = parseEnv(readFileSync(join(__dirname, '..', '.env.example'), 'utf8'))
  return Object.fromEntries(
    Object.entries(defaults).map(([name, value]) => [name, environment[name] ?? value ?? '']),
  )
}

module.exports = { readSettings }
