/**
 * The service's endpoints: `api.group.fn(argument)`. What runs before the login form stands imports its own group from
 * `modules` instead, for this table is long.
 */
export * as api from './groups'
