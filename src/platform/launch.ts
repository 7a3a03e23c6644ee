/**
 * What the app was launched with. In a browser that is the address; the account and its password leave it as soon
 * as they are read, so that neither stays in the history.
 */
export function readLaunchQuery() {
  const address = new URL(window.location.href)
  const account = address.searchParams.get('account') ?? undefined
  const pwd = address.searchParams.get('pwd') ?? undefined
  if (account !== undefined || pwd !== undefined) {
    address.searchParams.delete('account')
    address.searchParams.delete('pwd')
    window.history.replaceState(window.history.state, '', address)
  }
  return { account, pwd }
}
