/**
 * What a list is searched by, as it was when its first page was asked for: what the user types without a search does not
 * mix with the pages that are there. For the `fetch` of `usePagedList`.
 *
 *   const name = asSearched(() => careCustName.value)
 *   fetch: (page) => api.group.fn({ careCustName: name(page), ...page })
 */
export function asSearched<Filter>(read: () => Filter) {
  let searched = read()
  return ({ pageNum }: { pageNum: number }) => {
    if (pageNum === 1) searched = read()
    return searched
  }
}
