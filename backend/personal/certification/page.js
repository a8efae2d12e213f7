// The sample page of the back office: whoever looks at it decides.
const query = new URLSearchParams(location.search)
const $ = (id) => document.getElementById(id)
$('front').src = query.get('frontPhoto')
$('back').src = query.get('backPhoto')

/**
 * Makes the click handler for one verdict, so both buttons share the request.
 */
const decide = (passed) => async () => {
  const response = await fetch('/darnex-certification/result', {
    method: 'POST',
    headers: { Authorization: query.get('token'), 'Content-Type': 'application/json' },
    body: JSON.stringify({ passed, frontPhoto: query.get('frontPhoto'), backPhoto: query.get('backPhoto') }),
  })
  // Success is read from the code in the JSON body, not from the HTTP status; any code but 200
  // shows the server's msg.
  const { code, msg } = await response.json()
  $('state').textContent =
    code !== 200 ? msg : passed ? '认证通过，请返回应用。' : '认证未通过，请重新拍摄证件。'
}
$('pass').onclick = decide(true)
$('refuse').onclick = decide(false)
