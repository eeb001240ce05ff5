/** Shows the app in a phone-sized frame of its own, so that every size computed from the window is right. */
export function drawPhoneFrame() {
  const phone = document.createElement('iframe');
  phone.src = window.location.href;
  phone.title = 'Quorvin';
  phone.allow = 'clipboard-read; clipboard-write; notifications';
  Object.assign(phone.style, {
    width: '390px',
    height: '844px',
    flexShrink: '0',
    border: '10px solid #101214',
    borderRadius: '48px',
    background: '#FFFFFF',
    boxShadow: '0 24px 80px rgba(0, 0, 0, 0.45)',
  });
  Object.assign(document.body.style, {
    display: 'flex',
    justifyContent: 'center',
    alignItems: 'safe center',
    height: '100vh',
    margin: '0',
    overflow: 'auto',
    background: 'radial-gradient(circle at 50% 30%, #37474F, #191C1E) fixed',
  });
  document.body.replaceChildren(phone);
}
