/** The service's endpoints: `api.group.fn(argument)`. */
export * as api from './groups'
